import { type ReactNode, useId } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Circle, Defs, Line, LinearGradient, Stop, Svg } from 'react-native-svg';

import { HEX } from '@/theme/HEX';
import { toFraction } from './toFraction';

interface Segments {
  count: number;
  /** Background colour of the page, used for the gaps between the arcs and for the inside. */
  color: string;
}

type Props = {
  /** From 0 to 1. */
  percentComplete?: number;
  size: number;
  strokeWidth?: number;
  /** Colour values from left to right. */
  colors: readonly string[];
  trackColor?: string;
  /** Divides the ring into equal arcs. */
  segments?: Segments;
  style?: StyleProp<ViewStyle>;
  /** Shown in the middle. */
  children?: ReactNode;
};

export function CircularProgress({
  percentComplete = 0,
  size,
  strokeWidth = 5,
  colors,
  trackColor = HEX.carbon700,
  segments,
  style,
  children,
}: Props) {
  const gradientId = useId();
  const fraction = toFraction(percentComplete);
  const center = size / 2;
  const radius = (size - strokeWidth) / 2;
  const length = 2 * Math.PI * radius;
  const ring = { cx: center, cy: center, r: radius, strokeWidth };

  return (
    <View
      role="progressbar"
      aria-label="Progress"
      aria-valuenow={Math.round(100 * fraction)}
      style={[styles.area, { width: size, height: size }, style]}
    >
      <Svg aria-hidden width={size} height={size} style={styles.drawing}>
        <Defs>
          {/* The ring is rotated, so downwards in the drawing is from left to right on screen. */}
          <LinearGradient id={gradientId} gradientUnits="userSpaceOnUse" x1={0} y1={0} x2={0} y2={size}>
            {colors.map((color, index) => (
              <Stop key={color} offset={index / colors.length} stopColor={color} />
            ))}
          </LinearGradient>
        </Defs>
        <Circle {...ring} stroke={fraction < 1 ? trackColor : 'none'} fill={segments?.color ?? 'none'} />
        <Circle
          {...ring}
          stroke={`url(#${gradientId})`}
          fill="none"
          strokeDasharray={`${length} ${length}`}
          strokeDashoffset={length * (1 - fraction)}
          transform={`rotate(-90 ${center} ${center})`}
        />
        {segments && <Separators {...segments} size={size} width={strokeWidth + 3} />}
      </Svg>
      {children}
    </View>
  );
}

function Separators({ count, color, size, width }: Segments & { size: number; width: number }) {
  const center = size / 2;
  const beyondTheRing = 0.55 * size;
  return [...Array(Math.max(count, 0)).keys()].map((index) => {
    const angle = (2 * Math.PI * index) / count;
    return (
      <Line
        key={index}
        x1={center}
        y1={center}
        x2={center + beyondTheRing * Math.sin(angle)}
        y2={center - beyondTheRing * Math.cos(angle)}
        stroke={color}
        strokeWidth={width}
      />
    );
  });
}

const styles = StyleSheet.create({
  area: { alignItems: 'center', justifyContent: 'center' },
  drawing: { position: 'absolute', top: 0, left: 0 },
});
