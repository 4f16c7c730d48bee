import { LinearGradient } from 'expo-linear-gradient';
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { Defs, Ellipse, RadialGradient, Stop, Svg } from 'react-native-svg';
import { DIM_WIDTH } from '@/base/screen';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';

const SHADE = [`${Colors.DeepSpace}d9`, `${Colors.DeepSpace}99`, `${Colors.DeepSpace}00`] as const;
/** From the scene's upper edge to the hair of a player who stands, the tallest hairstyle included. */
const HEADROOM = 0.07 * DIM_WIDTH;

/**
 * Keeps the buttons legible above a bright room. Below the upper edge of the player's head, only the corners are
 * shaded.
 */
export function NavShade({ sceneTop = 0 }: { sceneTop?: number }) {
  const id = useId();
  return (
    <View pointerEvents="none" style={styles.shade}>
      <LinearGradient colors={SHADE} style={{ height: sceneTop + HEADROOM }} />
      <Svg
        aria-hidden
        width="100%"
        height="100%"
        viewBox="0 0 100 100"
        preserveAspectRatio="none"
        style={StyleSheet.absoluteFill}
      >
        <Defs>
          <RadialGradient id={id}>
            <Stop offset={0.7} stopColor={Colors.DeepSpace} stopOpacity={0.7} />
            <Stop offset={1} stopColor={Colors.DeepSpace} stopOpacity={0} />
          </RadialGradient>
        </Defs>
        {[0, 100].map((corner) => (
          <Ellipse key={corner} cx={corner} cy={0} rx={40} ry={100} fill={`url(#${id})`} />
        ))}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  shade: { position: 'absolute', top: 0, left: 0, right: 0, bottom: -Space.L },
});
