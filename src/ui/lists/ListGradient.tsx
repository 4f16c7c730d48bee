import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

import { DIM_WIDTH } from '@/base/screen';

import { Space } from '@/theme/Space';

/** At least two colours, from the inside of the list to its edge. */
export type EdgeColors = readonly [string, string, ...string[]];

type Props = { colors: EdgeColors; top?: boolean };

/** Fades the list out at its lower edge, or with `top` at its upper edge. */
export const ListGradient = ({ colors, top }: Props) => (
  <LinearGradient
    pointerEvents="none"
    colors={colors}
    start={{ x: 0, y: top ? 1 : 0 }}
    end={{ x: 0, y: top ? 0 : 1 }}
    style={[styles.strip, top ? styles.top : styles.bottom]}
  />
);

const styles = StyleSheet.create({
  strip: { position: 'absolute', right: 0, width: DIM_WIDTH, height: Space.XXL },
  top: { top: 0 },
  bottom: { bottom: 0 },
});
