import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { removeRoute } from '@/base/navigation/navigate';
import { noop } from '@/base/noop';
import { TRK_APP_STORE_RATING } from '@/base/tracking/events';
import { track } from '@/base/tracking/track';
import { askForReview } from '@/platform/storeReview/storeReview';
import { IMG_ONBOARD } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';
import { PopoverWrapper } from '@/ui/sheets/PopoverWrapper';
import { useSheetRoute } from '@/ui/sheets/useSheetRoute';

const QUESTION = { title: 'Enjoying Virel?', body: 'We want to learn about your experience.' };
const THANKS = {
  title: 'Thanks for your feedback!',
  body: 'We’re sorry you’re not enjoying your experience. Please take a moment to tell us how we can improve.',
};

/** Sends users who enjoy the app to its store page and asks the others for feedback. */
export function AppStoreReviewPopover() {
  const { key } = useRoute();
  /** Undefined until the user taps "Needs Work". */
  const [feedback, setFeedback] = useState<string>();
  const { isOpen, close } = useSheetRoute();

  const criticize = () => {
    track(TRK_APP_STORE_RATING.RatingFeedbackStarted);
    setFeedback('');
  };
  const rate = () => {
    track(TRK_APP_STORE_RATING.RatingStartAsk);
    askForReview().catch(noop); // the store may decline without giving a reason
    removeRoute(key);
  };
  // Blurring the field and closing the sheet both end here. Only the first call counts, so the feedback is sent
  // once.
  const leave = () =>
    close(
      feedback === undefined
        ? undefined
        : () => track(TRK_APP_STORE_RATING.RatingFeedbackSubmitted, { feedback }),
    );
  return (
    <PopoverWrapper visible={isOpen} onBack={leave} alignContent="center" label="Rate Virel">
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <OKA.Image asset={{ uri: IMG_ONBOARD.ReminderBell }} width={Width.ImageXXL} height={Width.ImageXXL} />
        <OKA.TitleBody.H2 center {...(feedback === undefined ? QUESTION : THANKS)} />
      </ScrollView>
      {feedback === undefined ? (
        <View style={styles.buttons}>
          <View style={styles.half}>
            <OKA.Button.Secondary onPress={criticize}>Needs Work</OKA.Button.Secondary>
          </View>
          <View style={styles.half}>
            <OKA.Button.Primary onPress={rate}>{'\u2764\uFE0F Loving it'}</OKA.Button.Primary>
          </View>
        </View>
      ) : (
        <OKA.Textfield
          autoFocus
          placeholder="What could be better?"
          numberOfLines={3}
          value={feedback}
          onChangeText={setFeedback}
          returnKeyType="send"
          submitBehavior="blurAndSubmit"
          onBlur={leave}
        />
      )}
    </PopoverWrapper>
  );
}

const styles = StyleSheet.create({
  /**
   * Lets the texts scroll when the keyboard or large font sizes leave little room, so that the answers stay
   * visible.
   */
  scroll: { alignSelf: 'stretch', flexGrow: 0, flexShrink: 1 },
  content: { alignItems: 'center', gap: Space.M },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', gap: Space.S },
  half: { flex: 1 },
});
