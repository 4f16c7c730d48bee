import type { StyleProp, ViewStyle } from 'react-native';

import { DIM_WIDTH } from '@/base/screen';
import { Lottie } from '@/platform/lottie/Lottie';

import { starStrip } from '@/ui/animations/starStrip';

const HEIGHT = (DIM_WIDTH * starStrip.h) / starStrip.w;

/** Shown while a grid or a scene loads. */
export function LoadingLottie({ style }: { style?: StyleProp<ViewStyle> }) {
  return <Lottie source={starStrip} width={DIM_WIDTH} height={HEIGHT} style={style} />;
}
