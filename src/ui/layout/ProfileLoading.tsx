import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { DIM_WIDTH } from '@/base/screen';
import { Lottie } from '@/platform/lottie/Lottie';
import { starCluster } from '@/ui/animations/starCluster';

const WIDTH = DIM_WIDTH / 2;

export const ProfileLoading = () => (
  <Animated.View
    entering={FadeIn}
    exiting={FadeOut}
    role="progressbar"
    aria-label="Loading"
    style={{ flexGrow: 1, alignItems: 'center', justifyContent: 'center' }}
  >
    <Lottie source={starCluster} width={WIDTH} height={(WIDTH * starCluster.h) / starCluster.w} />
  </Animated.View>
);
