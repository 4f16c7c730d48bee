/*
 * Lists a challenge's highlights as cards below the header shared by both tabs. Admins of the
 * challenge also get a card that opens the page for sending one. The list's data, its end and its
 * retry action all derive from a single query.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { useChallengeHighlightsQuery } from '@/data/challenges/challengeHighlights';
import type { ChallengeRecord } from '@/data/challenges/contract/ChallengeRecord';
import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';
import { Colors } from '@/theme/Colors';
import { IMG_CHALLENGE } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import type { LayoutListProps } from '@/ui/lists/LayoutList';
import { OKA } from '@/ui/OKA';
import { HighlightCard } from './HighlightCard';

interface Props {
  challenge: ChallengeRecord;
  /** The same at the top of both tabs. */
  header: ReactElement;
  onScroll?: LayoutListProps<LoungeMessageRecord>['onScroll'];
}

/** The highlights tab of a challenge. */
export function ChallengeHighlights({ challenge: { id = '', self }, header, onScroll }: Props) {
  // After a failed refetch, the query can have both isError and its earlier data, so the retry
  // action may be offered along with highlights that are already shown.
  const { data, isError, refetch } = useChallengeHighlightsQuery(id);
  // The list counts as ended as soon as there is data, since no further pages are requested here.
  // Before that, data is undefined, which keeps loading apart from a challenge without highlights.
  return (
    <OKA.List
      width="100%"
      data={data}
      isEnded={data !== undefined}
      onRetry={isError ? () => refetch() : undefined}
      onScroll={onScroll}
      keyExtractor={({ id: highlightId }) => highlightId}
      keyboardDismissMode="interactive"
      renderItem={({ item }) => (
        <View style={styles.highlight}>
          <HighlightCard challengeId={id} highlight={item} />
        </View>
      )}
      ItemSeparatorComponent={OKA.Space.M}
      ListHeaderComponent={
        <>
          {header}
          {self?.isAdmin && <SendCard onPress={() => goTo('ChallengeSendHighlight', { challengeId: id })} />}
        </>
      }
      emptyTitle="No highlights yet"
      emptyBody="Check back for highlights from the challenge admins."
    />
  );
}

/**
 * Rendered only if self has isAdmin, so a user without a membership doesn't get it.
 */
const SendCard = ({ onPress }: { onPress: () => void }) => (
  <PlainPressable aria-label="Send a highlight" onPress={onPress} style={styles.send}>
    <OKA.Image
      asset={{ uri: IMG_CHALLENGE.SparkleGradient }}
      width={Width.ImageXXS}
      height={Width.ImageXXS}
    />
    <OKA.Text.H5>Send a highlight</OKA.Text.H5>
  </PlainPressable>
);

/**
 * Separators come only between highlights, so the gap between the send card and the first of them
 * has to come from the card's own bottom margin.
 */
const styles = StyleSheet.create({
  highlight: { paddingHorizontal: Space.M },
  send: {
    marginHorizontal: Space.M,
    borderRadius: Radius.L,
    backgroundColor: Colors.White,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.S,
    marginBottom: Space.M,
    padding: Space.M,
  },
});
