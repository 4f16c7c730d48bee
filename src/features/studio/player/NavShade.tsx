import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';

const SHADE = [`${Colors.DeepSpace}d9`, `${Colors.DeepSpace}99`, `${Colors.DeepSpace}00`] as const;

/** Keeps the buttons legible above a bright room. */
export const NavShade = () => <LinearGradient pointerEvents="none" colors={SHADE} style={styles.shade} />;

const styles = StyleSheet.create({
  shade: { position: 'absolute', top: 0, left: 0, right: 0, bottom: -Space.L },
});
