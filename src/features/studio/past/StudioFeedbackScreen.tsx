import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import { flattenPages } from '@/data/cache/flattenPages';
import type { FeedbackRecord } from '@/data/studios/contract/FeedbackRecord';
import { useStudioFeedbacksQuery } from '@/data/studios/studioFeedbacks';
import { useStudioQuery } from '@/data/studios/studioRecord';
import { IMG_SYSTEM } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { NavListScreen } from '@/ui/lists/NavListScreen';
import { OKA } from '@/ui/OKA';
import { getSpokenName } from '@/ui/people/UserName';

/** `isRedacted` is true if the author has blocked the user. */
type Feedback = FeedbackRecord & { isRedacted?: boolean };

/** The audience's answers, grouped by the player's question. */
export function StudioFeedbackScreen() {
  const { studioId, isLight } = useRoute<RouteProp<RootParams, 'StudioFeedback'>>().params;
  const isDark = !isLight;
  const request = useStudioQuery({ args: { studioId } }).data?.data.request ?? '';
  const { data, isError, refetch } = useStudioFeedbacksQuery({ args: { studioId } });
  const feedbacks: readonly Feedback[] = flattenPages(data);
  return (
    <NavListScreen
      title="Feedback"
      isDark={isDark}
      backgroundColor={isDark ? 'DeepSpace' : 'White'}
      data={data && feedbacks}
      isEnded={data !== undefined}
      onRetry={isError ? () => refetch() : undefined}
      keyExtractor={({ id }) => id}
      renderItem={({ item, index }) => (
        <View style={styles.row}>
          {item.request !== '' && item.request !== feedbacks[index - 1]?.request && (
            <Question request={item.request} isFirst={index === 0} isDark={isDark} />
          )}
          <FeedbackListItem message={item} isDark={isDark} />
          {index === feedbacks.length - 1 && request !== '' && item.request !== request && (
            <Unanswered request={request} isFirst={index === 0} isDark={isDark} />
          )}
        </View>
      )}
      emptyIcon="Bell"
      emptyTitle="No feedback"
      emptyBody="Leave a feedback request to receive responses from your audience."
    />
  );
}

interface QuestionProps {
  request: string;
  isFirst: boolean;
  isDark: boolean;
}

const Question = ({ request, isFirst, isDark }: QuestionProps) => (
  <View>
    {!isFirst && <OKA.Line withMargin color={isDark ? 'CosmicHaze' : 'Paper'} />}
    <OKA.Text.Overline color={isDark ? 'Gravity' : 'Pebble'}>QUESTION</OKA.Text.Overline>
    <OKA.Text.H4 white={isDark}>{request}</OKA.Text.H4>
  </View>
);

const Unanswered = ({ isDark, ...question }: QuestionProps) => (
  <View style={styles.row}>
    <Question {...question} isDark={isDark} />
    <OKA.Box padding="M" borderRadius="M" backgroundColor={isDark ? 'CosmicHaze' : 'Paper'}>
      <OKA.Text.H5 white={isDark}>No responses</OKA.Text.H5>
      <OKA.Text.Body2 color={isDark ? 'Gravity' : 'Pebble'}>
        Try leaving your feedback request open longer, or asking a more specific question.
      </OKA.Text.Body2>
    </OKA.Box>
  </View>
);

function FeedbackListItem({ message, isDark }: { message: Feedback; isDark: boolean }) {
  const { uid, avatarUrl, isRedacted, body } = message;
  const openProfile = () => goTo('Profile', { userId: uid });
  return (
    <View style={styles.message}>
      <OKA.Avatar
        isDark={isDark}
        uri={isRedacted ? IMG_SYSTEM.Redacted : avatarUrl}
        width={Width.ImageXS}
        aria-label={`Profile of ${getSpokenName(message)}`}
        onPress={openProfile}
      />
      <View style={styles.body}>
        <OKA.UserName start isDark={isDark} user={message} size="H6" color="Pebble" onPress={openProfile} />
        <OKA.Text.Body2 isMessage white={isDark}>
          {body}
        </OKA.Text.Body2>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: Space.S, paddingBottom: Space.M },
  message: { flexDirection: 'row', gap: Space.S },
  body: { flex: 1 },
});
