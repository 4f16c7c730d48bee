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
