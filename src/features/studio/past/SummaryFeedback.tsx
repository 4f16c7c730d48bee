import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import type { FeedbackRecord } from '@/data/studios/contract/FeedbackRecord';
import { formatPluralString } from '@/format/numbers';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { getFeedbackGroups } from './getFeedbackGroups';

interface Props {
  studioId: string;
  feedbacks: readonly FeedbackRecord[];
}

export const SummaryFeedback = ({ studioId, feedbacks }: Props) => (
  <View>
    <OKA.Flex row align style={{ zIndex: 1 }}>
      <OKA.Text.H4>Feedback</OKA.Text.H4>
      <OKA.Text.Desc1
        color="Pebble"
        aria-label="See all of the feedback"
        onPress={() => goTo('StudioFeedback', { studioId, isLight: true })}
      >
        See all
      </OKA.Text.Desc1>
    </OKA.Flex>
    {getFeedbackGroups(feedbacks).map(({ request, count }) => (
      <View key={request} style={styles.group}>
        <OKA.Text.Body2>{request}</OKA.Text.Body2>
        <OKA.Text.Desc1 color="Pebble">{formatPluralString(count, 'response')}</OKA.Text.Desc1>
      </View>
    ))}
    <OKA.Line withMargin color="Paper" />
  </View>
);

const styles = StyleSheet.create({ group: { gap: Space.XXXS, paddingTop: Space.S } });
