import type { StyleProp, ViewStyle } from 'react-native';

export type LottieProps = {
  /** A document in the Lottie format. */
  source: object;
  width: number;
  height: number;
  loop?: boolean;
  /** Called when an animation that doesn't loop has come to its end. */
  onDone?: () => void;
  style?: StyleProp<ViewStyle>;
};
