import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { DIM_WIDTH, shareOfHeight } from '@/base/screen';

import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';

interface SheetBaseGradientProps {
  isDark?: boolean;
  /** Fades to the darkest background instead of the sheet's. */
  isSpace?: boolean;
  styleGradient?: StyleProp<ViewStyle>;
}

/** Fades the bottom of a sheet or screen into its background, behind a pinned button. */
export const SheetBaseGradient = ({ isDark, isSpace, styleGradient }: SheetBaseGradientProps) => (
  <View style={styles.holder} pointerEvents="none">
    <LinearGradient
      colors={isDark ? dark : isSpace ? space : light}
      style={[styles.gradient, styleGradient]}
    />
  </View>
);

const dark = ['rgba(32,32,38,0)', 'rgba(32,32,38,0.9)', Colors.Cosmic, Colors.Cosmic] as const;
const space = ['rgba(16,16,18,0)', 'rgba(16,16,18,0.9)', Colors.DeepSpace, Colors.DeepSpace] as const;
const light = ['rgba(255,255,255,0)', 'rgba(255,255,255,0.9)', Colors.White, Colors.White] as const;

const styles = StyleSheet.create({
  holder: { position: 'absolute', right: 0, bottom: 0, width: DIM_WIDTH },
  gradient: {
    position: 'absolute',
    left: 0,
    bottom: -Space.XXXL,
    width: '100%',
    height: shareOfHeight(1 / 3),
  },
});
