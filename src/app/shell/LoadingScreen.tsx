import { memo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';
import { DIM_HEIGHT, DIM_WIDTH, NAV_HEIGHT } from '@/app/base/screen';
import { Lottie } from '@/platform/lottie/Lottie';
import { starCluster } from '@/ui/animations/starCluster';
import { OKA } from '@/ui/OKA';

interface Props {
  visible: boolean;
  /** Given when what is being prepared has failed. */
  onRetry?: () => void;
}

/** The cover that is shown while the app starts and while it is not active. */
export const LoadingScreen = memo(function LoadingScreen({ visible, onRetry }: Props) {
  if (!visible) return null;
  if (onRetry) {
    return (
      <Animated.View exiting={FadeOut} style={styles.cover}>
        <OKA.Text.H2 center>We couldn’t save your profile</OKA.Text.H2>
        <OKA.Space.S />
        <OKA.Text.Body1 center>Please check your connection. Your answers are kept.</OKA.Text.Body1>
        <OKA.Space.L />
        <OKA.Button.Primary isSmall onPress={onRetry}>
          Retry
        </OKA.Button.Primary>
      </Animated.View>
    );
  }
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
