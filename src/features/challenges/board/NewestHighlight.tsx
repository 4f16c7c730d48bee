/*
 * Shows the first highlight of a challenge under a heading with a "See all" button, which leaves
 * the navigation to its parent. It relies on the query to put the newest one first.
 */
import { StyleSheet, View } from 'react-native';
import { useChallengeHighlightsQuery } from '@/data/challenges/challengeHighlights';
import { HighlightCard } from '@/features/challenges/highlights/HighlightCard';
import { OKA } from '@/ui/OKA';

interface Props {
  challengeId?: string;
  onSeeAll: () => void;
}

export function NewestHighlight({ challengeId = '', onSeeAll }: Props) {
  const newest = useChallengeHighlightsQuery(challengeId).data?.[0];
  // Without data or with an empty list, the heading disappears together with the card.
  if (!newest) return null;
  return (
    <>
      <View style={styles.line}>
        <OKA.Text.H3 role="heading">Highlights</OKA.Text.H3>
        <OKA.Text.Button3 color="Stone" onPress={onSeeAll}>
          See all
        </OKA.Text.Button3>
      </View>
      <HighlightCard challengeId={challengeId} highlight={newest} />
    </>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
