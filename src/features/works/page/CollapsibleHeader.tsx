import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBack, replaceWith } from '@/base/navigation/navigate';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { FINGER } from '@/theme/touchSizes';
import { OKA } from '@/ui/OKA';

export const DEFAULT_MIN_BACKDROP_HEIGHT = 40;

/** Shares the list's scroll offset with the header on the UI thread. */
export function useCollapsibleHeader() {
  const scrollY = useSharedValue(0);
  const handleScroll = useAnimatedScrollHandler((event) => {
    scrollY.value = event.contentOffset.y;
  });
  return { scrollY, handleScroll };
}

interface Props {
  /** Scroll offset of the list below; negative while it is pulled down. */
  scrollY: SharedValue<number>;
  titleLg: ReactNode;
  titleSm: ReactNode;
  rightButton?: ReactNode;
  /** Excludes the safe area at the top, which `maxHeight` includes. */
  minHeight?: number;
  maxHeight?: number;
  /** The artwork behind the titles. */
  children?: ReactNode;
}

/** Lies over a list, which must leave room for it at the top, and shrinks to a bar as the list scrolls. */
export function CollapsibleHeader({
  scrollY,
  titleLg,
  titleSm,
  rightButton,
  minHeight = DEFAULT_MIN_BACKDROP_HEIGHT,
  maxHeight = 150,
  children,
}: Props) {
  const { top } = useSafeAreaInsets();
  const barHeight = minHeight + top;

  // The box slides out at the top instead of shrinking, so that scrolling triggers no layout.
  const boxStyle = useAnimatedStyle(() => {
    const range = [0, maxHeight - barHeight];
    return {
      transform: [{ translateY: -interpolate(scrollY.value, [0, maxHeight], range, Extrapolation.CLAMP) }],
    };
  });
  const artworkStyle = useAnimatedStyle(() => {
    const scale = 1.4 - (0.4 * (maxHeight - minHeight + scrollY.value)) / maxHeight;
    return { transform: [{ scale: Math.max(1, scale) }] };
  });
  const largeStyle = useAnimatedStyle(() => ({
    opacity: interpolate(scrollY.value, [0, maxHeight / 2], [1, 0], Extrapolation.CLAMP),
    transform: [
      { translateY: interpolate(scrollY.value, [0, maxHeight], [0, -barHeight], Extrapolation.CLAMP) },
    ],
  }));
  const smallStyle = useAnimatedStyle(() => ({
    opacity: interpolate(scrollY.value, [maxHeight / 2, maxHeight], [0, 1], Extrapolation.CLAMP),
  }));

  return (
    <View pointerEvents="box-none" style={[styles.header, { height: maxHeight }]}>
      <Animated.View style={[styles.box, { height: maxHeight }, boxStyle]}>
        <Animated.View style={[StyleSheet.absoluteFill, artworkStyle]}>{children}</Animated.View>
      </Animated.View>
      <Animated.View
        pointerEvents="none"
        style={[styles.large, { top: top + DEFAULT_MIN_BACKDROP_HEIGHT }, largeStyle]}
      >
        {titleLg}
      </Animated.View>
      <View pointerEvents="box-none" style={[styles.bar, { top }]}>
        <OKA.Svg icon="ArrowLeft" color="White" onPress={() => goBack() || replaceWith('LoggedInDrawer')} />
        {/* Phones leave out whichever title is transparent, browsers would read both. */}
        <Animated.View
          aria-hidden={Platform.OS === 'web'}
          pointerEvents="none"
          style={[styles.small, { height: minHeight }, smallStyle]}
        >
          {titleSm}
        </Animated.View>
        {rightButton ?? <View style={styles.balance} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  box: { overflow: 'hidden', backgroundColor: Colors.Black },
  large: { position: 'absolute', left: Space.S, right: Space.S },
  /** The buttons reach below the collapsed header, because a finger can't reach above it. */
  bar: {
    position: 'absolute',
    minHeight: FINGER,
    left: Space.S,
    right: Space.S,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  small: { flex: 1, justifyContent: 'center' },
  balance: { width: Space.XL },
});
