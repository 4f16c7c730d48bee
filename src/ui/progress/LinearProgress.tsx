import { View } from 'react-native';
import { Colors } from '@/theme/Colors';
import { LinearGradient } from '@/ui/pictures/LinearGradient';
import { toFraction } from './toFraction';

type Props = {
  width: number;
  /** From 0 to 1. */
  percentComplete: number;
  strokeWidth?: number;
  /** Colour values, not names from `Colors`. */
  colors?: readonly [string, string];
  backgroundColor?: string;
  'aria-label'?: string;
};

const BLUE_TO_VIOLET = ['#2694FF', '#AE95FF'] as const;

export function LinearProgress({
  width,
  percentComplete,
  strokeWidth = 4,
  colors = BLUE_TO_VIOLET,
  backgroundColor = Colors.Clay,
  'aria-label': label = 'Progress',
}: Props) {
  const fraction = toFraction(percentComplete);
  return (
    <View
      role="progressbar"
      aria-label={label}
      aria-valuenow={Math.round(100 * fraction)}
      style={{
        width,
        height: strokeWidth,
        borderRadius: strokeWidth / 2,
        backgroundColor,
        overflow: 'hidden',
      }}
    >
      <LinearGradient
        vertical={false}
        width={width * fraction}
        height={strokeWidth}
        colors={[
          { color: colors[0], offset: 0 },
          { color: colors[1], offset: 0.8 },
        ]}
      />
    </View>
  );
}
