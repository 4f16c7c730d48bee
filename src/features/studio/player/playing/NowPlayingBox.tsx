import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { RadialGradientBorder } from '@/ui/pictures/RadialGradientBorder';

const STROKE = 1.5;
const PLAIN = [Colors.Stone, Colors.Stone] as const;

interface Props {
  children: ReactNode;
  /** Gradient of the outline, grey by default. */
  colors?: readonly [string, string];
  'aria-label': string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** One of the two boxes of `StudioNowPlaying`. */
export const NowPlayingBox = ({ children, colors = PLAIN, style, ...control }: Props) => (
  <RadialGradientBorder colors={colors} strokeWidth={STROKE} borderRadius={Radius.S} style={style}>
    <PlainPressable {...control} style={styles.box}>
      {children}
    </PlainPressable>
  </RadialGradientBorder>
);

const styles = StyleSheet.create({
  box: {
    flexGrow: 1,
    minHeight: Space.XXXL,
    justifyContent: 'center',
    gap: Space.XXS,
    padding: Space.S,
    borderRadius: Radius.S,
    backgroundColor: 'rgba(16,16,18,0.6)',
    overflow: 'hidden',
  },
});
