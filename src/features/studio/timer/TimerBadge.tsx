import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { Defs, LinearGradient, Path, Stop, Svg } from 'react-native-svg';
import {
  bonusCompleteTime,
  initialCompleteTime,
  type StudioTimer,
} from '@/features/studio/timer/public/studioTimer';
import { Lottie } from '@/platform/lottie/Lottie';
import { Colors, GradientColors } from '@/theme/Colors';
import { HEX } from '@/theme/HEX';
import { OKA } from '@/ui/OKA';
import { CircularProgress } from '@/ui/progress/CircularProgress';
import { bonusReached, minimumReached } from './reached';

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
        {boost || <GradientIcon drawing={STAR} colors={[HEX.carbon700, HEX.carbon700]} />}
      </CircularProgress>
    );
  }
  if (bonusProgress <= bonusCompleteTime + CELEBRATION) return <Celebration source={bonusReached} />;
  return (
    <View style={styles.achieved}>
      {isBoosted ? (
        <GradientIcon drawing={LIGHTNING} colors={BOOSTED_COLORS} />
      ) : (
        <GradientIcon drawing={STAR} colors={GradientColors.Bonus} />
      )}
    </View>
  );
}

const Celebration = ({ source }: { source: object }) => (
  <Lottie source={source} width={ANIMATION_SIZE} height={ANIMATION_SIZE} loop={false} />
);

const ICON_SIZE = 20;

/** Paths, and the side of the square that each is drawn for. */
const LIGHTNING = {
  side: 20,
  path: 'M11.9 1.7c.5.2.75.72.6 1.22L11.1 7.6h4.3c.86 0 1.33 1 .78 1.66l-7.6 9.1c-.7.83-2.03.13-1.75-.92l1.5-5.6H4.4c-.83 0-1.3-.94-.81-1.6l7.15-8.2c.28-.37.74-.5 1.16-.34Z',
};
const STAR = {
  side: 16,
  path: 'M8 1.2c.3 0 .55.17.68.44l1.74 3.6 3.93.54c.64.09.9.88.43 1.33L11.9 9.86l.7 3.92c.11.64-.56 1.12-1.13.82L8 12.72l-3.47 1.88c-.57.3-1.24-.18-1.13-.82l.7-3.92L1.22 7.11c-.47-.45-.21-1.24.43-1.33l3.93-.54 1.74-3.6A.75.75 0 0 1 8 1.2Z',
};

interface GradientIconProps {
  drawing: typeof STAR;
  /** Gradient from the top left to the bottom right. */
  colors: readonly [string, string];
}

function GradientIcon({ drawing: { side, path }, colors }: GradientIconProps) {
  const id = useId();
  return (
    <Svg aria-hidden width={ICON_SIZE} height={ICON_SIZE} viewBox={`0 0 ${side} ${side}`} fill="none">
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor={colors[0]} />
          <Stop offset="1" stopColor={colors[1]} />
        </LinearGradient>
      </Defs>
      <Path d={path} fill={`url(#${id})`} />
    </Svg>
  );
}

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
