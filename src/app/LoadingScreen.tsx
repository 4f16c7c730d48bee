import { memo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';
import { DIM_HEIGHT, DIM_WIDTH, NAV_HEIGHT } from '@/base/screen';
import { Lottie } from '@/platform/lottie/Lottie';
import { starCluster } from '@/ui/animations/starCluster';
import { OKA } from '@/ui/OKA';

/** Covers the app while it starts, and while it is in the background. */
export const LoadingScreen = memo(function LoadingScreen({ visible }: { visible: boolean }) {
  if (!visible) return null;
  return (
    <Animated.View exiting={FadeOut} style={styles.cover} role="progressbar" aria-label="Loading">
      <Lottie source={starCluster} width={DIM_WIDTH} height={DIM_WIDTH} style={styles.stars} />
      <OKA.Text.H2>Preparing your virel</OKA.Text.H2>
      <OKA.Space.XXXXL />
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  stars: { position: 'absolute', top: DIM_HEIGHT / 4, left: 0, transform: [{ rotate: '90deg' }] },
  cover: {
    position: 'absolute',
    top: 0,
    left: 0,
    zIndex: 1,
    width: DIM_WIDTH,
    height: DIM_HEIGHT + NAV_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
});
