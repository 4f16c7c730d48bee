/*
 * Paints a backdrop as an SVG in three layers, from the bottom up: a linear gradient, a radial
 * glow and, at the darker brightness levels, a black overlay. The song type picks the colours and
 * the brightness level the overlay. The view is absolutely positioned, so it lies behind or over
 * its siblings without taking up room.
 */
import { memo, useId } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Defs, LinearGradient, RadialGradient, Rect, Stop, Svg } from 'react-native-svg';
import { VERTICAL_GRADIENT_PROPS } from '@/ui/pictures/LinearGradient';

/**
 * `end` is the offset at which the gradient reaches `to`; beyond it the colour stays flat. For a
 * piece that is 80% of the way.
 */
const LOOKS = {
  technique: { from: '#48B5D1', to: '#53C0AD', end: 0.9, glow: '#BEEAB7' },
  piece: { from: '#AE95FF', to: '#2D99FF', end: 0.8, glow: '#B29CFB' },
} as const;

/** Opacity of the black overlay, by brightness level. */
const DIMMING = [0.43, 0.3, 0] as const;

interface Props {
  songType: 'piece' | 'technique';
  /** 2 on light screens, 1 on dark ones, 0 below a picture. */
  brightnessLevel?: 0 | 1 | 2;
  width: number;
  height: number;
  style?: StyleProp<ViewStyle>;
}

/** Artwork generated from the type of a work. */
export const WorkGradient = memo(function WorkGradient({
  songType,
  brightnessLevel = 2,
  width,
  height,
  style,
}: Props) {
  // Gradients are referred to by id, and on the web ids are shared by the whole page. A prefix for
  // each instance keeps one artwork from picking up the colours of another.
  const id = useId();
  const { from, to, end, glow } = LOOKS[songType];
  // Level 1 gives 0.3, so the overlay is drawn and the layer's opacity drops to 0.94. Level 2
  // gives 0, which leaves out the overlay and keeps the layer opaque.
  const dimming = DIMMING[brightnessLevel];
  return (
    <View style={[styles.layer, { width, height, opacity: dimming ? 0.94 : 1 }, style]}>
      <Svg aria-hidden width={width} height={height}>
        <Defs>
          <LinearGradient id={`${id}fill`} {...VERTICAL_GRADIENT_PROPS}>
            <Stop offset={0} stopColor={from} />
            <Stop offset={end} stopColor={to} />
          </LinearGradient>
          <RadialGradient id={`${id}glow`} cx="75%" cy="60%" r="100%">
            <Stop offset={0} stopColor={glow} stopOpacity={0.28} />
            <Stop offset={0.8} stopColor={glow} stopOpacity={0} />
          </RadialGradient>
        </Defs>
        <Rect width={width} height={height} fill={`url(#${id}fill)`} />
        <Rect width={width} height={height} fill={`url(#${id}glow)`} />
        {dimming > 0 && <Rect width={width} height={height} fill="black" fillOpacity={dimming} />}
      </Svg>
    </View>
  );
});

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, overflow: 'hidden' },
});
