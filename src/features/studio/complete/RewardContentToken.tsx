/*
 * Shows a closed chest that, when pressed, plays its opening video while one text fades out and
 * another fades in. The phase only moves forward, from closed to opening to revealed, and decides
 * what a press does. A timer matched to the animations ends the opening and informs the parent.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { noop } from '@/base/noop';
import { DIM_WIDTH } from '@/base/screen';
import { Space } from '@/theme/Space';
import { VID_STUDIO } from '@/theme/videos';
import { ResultFilm } from './ResultFilm';
import { ResultText } from './ResultPage';

const easing = Easing.out(Easing.cubic);
/**
 * Together with the fade this gives 1000 + 600 = 1600 ms from the press to the reveal. The timer
 * below uses the same two constants, so both stay in step.
 */
const ANSWER_DELAY_MS = 1000;
const ANSWER_FADE_MS = 600;

export const UNREVEALED_REWARD_COPY = {
  headline: 'You found',
  title: 'A treasure chest!',
  body: "Tap to see what's inside",
} as const;

interface Props {
  rewardSummary: string;
  rewardDescription: string;
  /** Called once the tokens can be read. */
  onRevealed: () => void;
  /** Called for each press after that. */
  onPostRevealPress: () => void;
}

/** The chest, which opens in a video and reveals tokens. */
export function RewardContentToken({
  rewardSummary,
  rewardDescription,
  onRevealed,
  onPostRevealPress,
}: Props) {
  const [phase, setPhase] = useState<'closed' | 'opening' | 'revealed'>('closed');
  const isOpen = phase !== 'closed';
  // Opacities of the two texts. As shared values they animate without rendering the component
  // again.
  const question = useSharedValue(1);
  const answer = useSharedValue(0);
  const questionStyle = useAnimatedStyle(() => ({ opacity: question.value }));
  const answerStyle = useAnimatedStyle(() => ({ opacity: answer.value }));
  const { headline, title, body } = UNREVEALED_REWARD_COPY;

  // The question is gone after 900 ms, 100 ms before the answer starts to appear, so the two
  // overlapping texts are never visible together.
  const open = () => {
    question.value = withTiming(0, { duration: 900, easing });
    answer.value = withDelay(ANSWER_DELAY_MS, withTiming(1, { duration: ANSWER_FADE_MS, easing }));
    setPhase('opening');
  };
  // An effect event calls the latest `onRevealed` without being a dependency. A new callback from
  // the parent therefore doesn't restart the timer.
  const reveal = useEffectEvent(() => {
    setPhase('revealed');
    onRevealed();
  });
  useEffect(() => {
    if (phase !== 'opening') return;
    const timer = setTimeout(() => reveal(), ANSWER_DELAY_MS + ANSWER_FADE_MS);
    // Unmounting during the opening cancels the reveal, so the parent isn't called afterwards.
    return () => clearTimeout(timer);
  }, [phase]);
  // The film gets a handler in every phase, even if it does nothing. Without one, ResultFilm would
  // switch to a plain view, which would remount the video in the middle of playing.
  return (
    <>
      <ResultFilm
        isOnce
        isPlaying={isOpen}
        uri={VID_STUDIO.StudioChestOpen}
        poster={VID_STUDIO.StudioChestOpenPlaceholder}
        width={DIM_WIDTH - 2 * Space.L}
        aria-label={isOpen ? rewardSummary : title}
        onPress={{ closed: open, opening: noop, revealed: onPostRevealPress }[phase]}
      />
      <View style={styles.texts}>
        {/* The first title names the page for screen readers, so the reward comes second. */}
        <Animated.View aria-hidden={isOpen} style={[styles.question, questionStyle]}>
          <ResultText overline={headline} title={title} body={body} />
        </Animated.View>
        <Animated.View aria-hidden={!isOpen} style={answerStyle}>
          <ResultText overline="You got" title={rewardSummary} body={rewardDescription} />
        </Animated.View>
      </View>
    </>
  );
}

/**
 * The question is taken out of the layout and lies over the answer, so the answer alone sets the
 * height and nothing shifts on opening.
 */
const styles = StyleSheet.create({
  texts: { alignSelf: 'stretch' },
  question: { position: 'absolute', top: 0, left: 0, right: 0 },
});
