import LottieView, { type AnimationObject } from 'lottie-react-native';
import type { StyleProp, ViewStyle } from 'react-native';

export type LottieProps = {
  /** The content of a Lottie file. */
  source: object;
  width: number;
  height: number;
  loop?: boolean;
  /** Called at the end of an animation that doesn't loop. */
  onDone?: () => void;
  style?: StyleProp<ViewStyle>;
};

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
