import type { SharedValue } from 'react-native-reanimated';

/** Heights of the on-screen keyboard above the bottom of the window. */
export interface KeyboardMotion {
  /** Animated frame by frame. */
  height: Readonly<SharedValue<number>>;
  /** The final height once the keyboard is open; 0 as soon as it starts to close. */
  restHeight: Readonly<SharedValue<number>>;
}
