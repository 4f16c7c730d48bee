import type { SharedValue } from 'react-native-reanimated';

/** The on-screen keyboard, measured from the window's lower edge. */
export interface KeyboardMotion {
  /** Follows it frame by frame. */
  height: Readonly<SharedValue<number>>;
  /** As high as it came to stand; 0 from the moment it goes. */
  restHeight: Readonly<SharedValue<number>>;
}
