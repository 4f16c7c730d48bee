import LottieView, { type AnimationObject } from 'lottie-react-native';

import type { LottieProps } from './LottieProps';

export function Lottie({ source, width, height, loop = true, onDone, style }: LottieProps) {
  return (
    <LottieView
      source={source as AnimationObject}
      autoPlay
      loop={loop}
      onAnimationFinish={(isCancelled) => !isCancelled && onDone?.()}
      style={[{ width, height }, style]}
    />
  );
}
