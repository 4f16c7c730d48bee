import { StyleSheet, View } from 'react-native';
import {
  bonusCompleteTime,
  initialCompleteTime,
  type StudioTimer,
} from '@/features/studio/timer/public/studioTimer';
import { Lottie } from '@/platform/lottie/Lottie';
import { Colors } from '@/theme/Colors';
import { GradientColors } from '@/theme/GradientColors';
import { HEX } from '@/theme/HEX';
import { OKA } from '@/ui/OKA';
import { CircularProgress } from '@/ui/progress/CircularProgress';
import { Lightning } from './Lightning';
import { bonusReached, minimumReached } from './reached';
import { Star } from './Star';

const SIZE = 36;
const ANIMATION_SIZE = 39;
/** Seconds for which a reached milestone is celebrated. */
const CELEBRATION = 4;

const BOOSTED_COLORS = ['#52BBC4', '#54C0AD'] as const;

interface Props {
  timer: StudioTimer;
  isBoosted: boolean;
}

/** Shows the progress towards the minimum duration, then towards the daily bonus, then a star. */
export function TimerBadge({ timer, isBoosted }: Props) {
  const { progressSeconds, bonusProgress, isIncomplete, isIncompleteBonus } = timer;
  const boost = isBoosted && <OKA.Svg icon="Lightning_XS" xs color="CosmicHaze" />;
  if (isIncomplete) {
    return (
      <CircularProgress
        size={SIZE}
        percentComplete={progressSeconds / initialCompleteTime}
        colors={isBoosted ? BOOSTED_COLORS : GradientColors.StudioMinimum}
      >
        {boost || <OKA.Svg icon="Checkmark_S" small color="CosmicHaze" />}
      </CircularProgress>
    );
  }
  if (progressSeconds <= initialCompleteTime + CELEBRATION) return <Celebration source={minimumReached} />;
  if (isIncompleteBonus) {
    return (
      <CircularProgress
        size={SIZE}
        percentComplete={bonusProgress / bonusCompleteTime}
        colors={isBoosted ? BOOSTED_COLORS : GradientColors.Bonus}
      >
        {boost || <Star height={20} colors={[HEX.carbon700, HEX.carbon700]} />}
      </CircularProgress>
    );
  }
  if (bonusProgress <= bonusCompleteTime + CELEBRATION) return <Celebration source={bonusReached} />;
  return (
    <View style={styles.achieved}>
      {isBoosted ? (
        <Lightning height={20} colors={BOOSTED_COLORS} />
      ) : (
        <Star height={20} colors={GradientColors.Bonus} />
      )}
    </View>
  );
}

const Celebration = ({ source }: { source: object }) => (
  <Lottie source={source} width={ANIMATION_SIZE} height={ANIMATION_SIZE} loop={false} />
);

const styles = StyleSheet.create({
  achieved: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.CosmicHaze,
  },
});
