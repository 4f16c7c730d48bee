/*
 * Turns a quest's team size and duration into two short texts and shows them side by side with
 * icons. The texts come from a separate function, so they can also be used without the row.
 */
import { StyleSheet, View } from 'react-native';
import type { Quest } from '@/data/quests/contract/Quest';
import { formatDuration, MINUTE } from '@/format/durations';
import { Colors } from '@/theme/Colors';
import type { IconName } from '@/theme/icons/ICON_SVG';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';

/**
 * Just these three fields are needed, so props that carry them will do in place of a full quest.
 */
type Facts = Pick<Quest, 'minMembers' | 'maxMembers' | 'questDurationMinutes'>;

/** Team size and duration of a quest. */
export const getQuestFacts = ({ minMembers, maxMembers, questDurationMinutes }: Facts) =>
  [`${minMembers}–${maxMembers} people`, formatDuration(questDurationMinutes * MINUTE)] as const;

/**
 * The layout flag is split off first, and the rest goes to getQuestFacts, whose tuple has a fixed
 * order: people, then duration.
 */
export function QuestFacts({ center, ...quest }: Facts & { center?: boolean }) {
  const [people, duration] = getQuestFacts(quest);
  return (
    <View style={[styles.row, center && styles.center]}>
      <Fact icon="People_S" text={people} />
      <View style={styles.divider} />
      <Fact icon="Clock_S" text={duration} />
    </View>
  );
}

const Fact = ({ icon, text }: { icon: IconName; text: string }) => (
  <View style={styles.fact}>
    <OKA.Svg icon={icon} small color="Pebble" />
    <OKA.Text.Body2 shrink color="Stone">
      {text}
    </OKA.Text.Body2>
  </View>
);

/**
 * The divider has no content and would have no height in a row that centres its items, so it
 * stretches itself.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.S,
  },
  center: { justifyContent: 'center' },
  fact: { flexDirection: 'row', alignItems: 'center', gap: Space.XXS, flexShrink: 1 },
  divider: { alignSelf: 'stretch', width: 1, marginVertical: Space.XXS, backgroundColor: Colors.Gravity },
});
