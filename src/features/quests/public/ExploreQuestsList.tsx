import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import type { Quest } from '@/data/quests/contract/Quest';
import { useAvailableQuestsQuery } from '@/data/quests/questLists';
import { getQuestFacts, QuestFacts } from '@/features/quests/explore/QuestFacts';
import { formatPluralString } from '@/format/numbers';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { CardRow } from '@/ui/lists/CardRow';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { ImageCover } from '@/ui/pictures/ImageCover';

export function ExploreQuestsList() {
  const query = useAvailableQuestsQuery({
    refetchOnMount: 'always',
    refetchOnWindowFocus: 'always',
  });
  return (
    <CardRow
      gap="S"
      inSight={2}
      usualHeight={132}
      {...usePagedList(query)}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <QuestExploreCard quest={item} />}
    />
  );
}

function QuestExploreCard({ quest }: { quest: Quest }) {
  const { name, imageUrl, activeTeamCount = 0 } = quest;
  const teams = `${formatPluralString(activeTeamCount, 'team')} in this quest`;
  return (
    <PlainPressable
      aria-label={[name, teams, ...getQuestFacts(quest)].join(', ')}
      onPress={() => goTo('QuestPreview', { quest })}
      style={styles.card}
    >
      <ImageCover isLarge avatarUrl={imageUrl} />
      <View style={styles.head}>
        <View style={styles.texts}>
          <OKA.Text.H3 numberOfLines={3}>{name}</OKA.Text.H3>
          <OKA.Text.Desc1 color="Stone">{teams}</OKA.Text.Desc1>
        </View>
        <OKA.Image asset={{ uri: imageUrl }} width={Width.ImageL} height={Width.ImageL} />
      </View>
      <QuestFacts {...quest} />
    </PlainPressable>
  );
}

const styles = StyleSheet.create({
  card: {
    zIndex: 0,
    flexGrow: 1,
    width: Width.Screen - 2 * Space.XL,
    justifyContent: 'space-between',
    gap: Space.M,
    padding: Space.M,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: Colors.Paper,
    borderRadius: Radius.L,
  },
  head: { flexDirection: 'row', gap: Space.S },
  texts: { flex: 1, gap: Space.XXS },
});
