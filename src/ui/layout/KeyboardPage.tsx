import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardMotion } from '@/platform/keyboard/useKeyboardMotion';

type KeyboardPageProps = PropsWithChildren<{
  /** For a chat: moves an inverted list and its composer up together, with a single layout pass. */
  inverted?: boolean;
}>;

/**
 * Fills the space down to the screen's lower edge and stays above the on-screen keyboard: `<KeyboardPage>` with a
 * `LayoutScroll` for a form, `<KeyboardPage inverted>` with a list and a composer for a chat.
 */
export function KeyboardPage({ children, inverted = false }: KeyboardPageProps) {
  const { bottom } = useSafeAreaInsets();
  const { height, restHeight } = useKeyboardMotion();
  const motion = useAnimatedStyle(() => {
    const lift = Math.max(height.value - bottom, 0);
    return inverted
      ? { transform: [{ translateY: -lift }], paddingTop: Math.max(restHeight.value - bottom, 0) }
      : { paddingBottom: lift };
  });
  return (
    <View pointerEvents="box-none" style={[styles.area, { paddingBottom: bottom }]}>
      <Animated.View pointerEvents="box-none" style={[styles.area, motion]}>
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ area: { flex: 1, overflow: 'hidden' } });
