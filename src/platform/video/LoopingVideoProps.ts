import type { StyleProp, ViewStyle } from 'react-native';

export interface LoopingVideoProps {
  uri: string;
  isPlaying?: boolean;
  /** Stops at the last frame instead of looping. */
  isOnce?: boolean;
  /** Shows the whole video, with margins if the box has another shape. */
  contain?: boolean;
  style?: StyleProp<ViewStyle>;
}
