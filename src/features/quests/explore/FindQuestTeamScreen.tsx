/*
 * Offers two ways into a quest: being matched with a team or starting one. The cards behave as a
 * radio group whose choice is held by the screen, and Continue acts on it. Joining calls the
 * mutation and then opens the team, while creating just moves on to the next screen with the same
 * quest.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goTo } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import { useJoinQuestMutation } from '@/data/quests/questTeam';
import { Colors } from '@/theme/Colors';
import { IMG_QUESTS } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { NAV_TOP_HEIGHT } from '@/ui/layout/barHeights';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { openOwnTeam } from './openOwnTeam';

/**
 * The const assertion keeps the ids as literals, so the type of the choice is derived from this
 * list. A new entry would get its card by itself, but goOn treats each id other than 'create' as a
 * request to join.
 */
const OPTIONS = [
  {
    id: 'join',
    title: 'Join a team',
    text: 'Get matched instantly and make new friends.',
    picture: IMG_QUESTS.QuestJoinTeam,
  },
  {
    id: 'create',
    title: 'Create a new team',
    text: 'Start a new team and invite your friends to it.',
    picture: IMG_QUESTS.QuestCreateTeam,
  },
] as const;
type Option = (typeof OPTIONS)[number];

export function FindQuestTeamScreen() {
  const { key, params } = useRoute<RouteProp<RootParams, 'FindQuestTeam'>>();
  const { quest } = params;
  // Undefined until the first press, which keeps Continue inactive. A press sets a choice and
  // can't clear it again.
  const [choice, setChoice] = useState<Option['id']>();
  const { onShowError } = useToasts();
  const { mutateAsync: join } = useJoinQuestMutation();
  const { top } = useSafeAreaInsets();

  // Choosing 'create' sends nothing to the server here, as the team is made on the following
  // screen. For 'join', the route key goes to openOwnTeam along with the result, and a failed
  // request shows a message and leaves the user here with the choice intact.
  const goOn = () => {
    if (choice === 'create') return goTo('CreateQuestTeam', { quest });
    return join({ questId: quest.id }).then(
      (result) => openOwnTeam(result, key),
      () => onShowError('Unable to join this quest. Please try again.'),
    );
  };
  return (
    <OKA.Page>
      <OKA.NavTop backgroundColor="White" />
      <OKA.Scroll contentContainerStyle={[styles.content, { paddingTop: top + NAV_TOP_HEIGHT + Space.S }]}>
        <OKA.Text.H2>Find your quest team</OKA.Text.H2>
        <OKA.Text.Body1 color="Pebble">Let's find you a team! Choose an option below.</OKA.Text.Body1>
        {OPTIONS.map((option) => (
          <OptionCard
            key={option.id}
            option={option}
            isChosen={choice === option.id}
            isOther={choice !== undefined && choice !== option.id}
            onPress={() => setChoice(option.id)}
          />
        ))}
      </OKA.Scroll>
      <OKA.ButtonSticky isBelow buttonText="Continue" isInactive={!choice} onPress={goOn} />
    </OKA.Page>
  );
}

interface CardProps {
  option: Option;
  /**
   * Together with isOther this gives three looks: before a choice both are false and the cards
   * look alike, afterwards one card is highlighted and the other is faded.
   */
  isChosen: boolean;
  /** Whether the other option is chosen. */
  isOther: boolean;
  onPress: () => void;
}

/**
 * The label joins title and text, so a screen reader announces the option as a whole together with
 * its checked state.
 */
const OptionCard = ({ option: { title, text, picture }, isChosen, isOther, onPress }: CardProps) => (
  <PlainPressable
    role="radio"
    aria-checked={isChosen}
    aria-label={`${title}, ${text}`}
    onPress={onPress}
    style={[styles.card, isChosen && styles.chosen, isOther && styles.other]}
  >
    <OKA.Image asset={{ uri: picture }} width={Width.ImageXL} height={Width.ImageXL} />
    <View style={styles.texts}>
      <OKA.Text.H3 center>{title}</OKA.Text.H3>
      <OKA.Text.Body2 center color="Pebble">
        {text}
      </OKA.Text.Body2>
    </View>
  </PlainPressable>
);

const styles = StyleSheet.create({
  content: { gap: Space.M, paddingHorizontal: Space.M, paddingBottom: Space.L },
  card: {
    alignItems: 'center',
    gap: Space.S,
    padding: Space.M,
    borderWidth: 1,
    borderColor: Colors.Clay,
    borderRadius: Radius.L,
  },
  chosen: { borderColor: Colors.Gravity },
  other: { opacity: 0.5 },
  texts: { alignSelf: 'stretch', gap: Space.XXS },
});
