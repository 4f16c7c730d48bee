import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { DIM_WIDTH } from '@/base/screen';
import { Space } from '@/theme/Space';
import { VID_STUDIO } from '@/theme/VID_STUDIO';
import { ResultFilm } from './ResultFilm';
import { ResultText } from './ResultText';
import { UNREVEALED_REWARD_COPY } from './UNREVEALED_REWARD_COPY';

const easing = Easing.out(Easing.cubic);

interface Props {
  rewardSummary: string;
  rewardDescription: string;
  onRevealed: () => void;
  /** Called for each press once the chest is open. */
  onPostRevealPress: () => void;
}

/** The chest, which opens in a video and reveals tokens. */
export function RewardContentToken({
  rewardSummary,
  rewardDescription,
  onRevealed,
  onPostRevealPress,
}: Props) {
  const [isRevealed, setRevealed] = useState(false);
  const question = useSharedValue(1);
  const answer = useSharedValue(0);
  const questionStyle = useAnimatedStyle(() => ({ opacity: question.value }));
  const answerStyle = useAnimatedStyle(() => ({ opacity: answer.value }));
  const { headline, title, body } = UNREVEALED_REWARD_COPY;

  const open = () => {
    question.value = withTiming(0, { duration: 900, easing });
    answer.value = withDelay(1000, withTiming(1, { duration: 600, easing }));
    setRevealed(true);
    onRevealed();
  };
  return (
    <>
      <ResultFilm
        isOnce
        isPlaying={isRevealed}
        uri={VID_STUDIO.StudioChestOpen}
        poster={VID_STUDIO.StudioChestOpenPlaceholder}
        width={DIM_WIDTH - 2 * Space.L}
        aria-label={isRevealed ? rewardSummary : title}
        onPress={isRevealed ? onPostRevealPress : open}
      />
      <View style={styles.texts}>
        <Animated.View aria-hidden={!isRevealed} style={answerStyle}>
          <ResultText overline="You got" title={rewardSummary} body={rewardDescription} />
        </Animated.View>
        <Animated.View aria-hidden={isRevealed} style={[styles.above, questionStyle]}>
          <ResultText overline={headline} title={title} body={body} />
        </Animated.View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  texts: { alignSelf: 'stretch' },
  above: { position: 'absolute', top: 0, left: 0, right: 0 },
});
