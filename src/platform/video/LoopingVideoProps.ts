import type { StyleProp, ViewStyle } from 'react-native';

export interface LoopingVideoProps {
  uri: string;
  isPlaying?: boolean;
  /** Stays on its last picture instead of starting over. */
  isOnce?: boolean;
  /** The whole film shows, with room beside it where the box has another shape. */
  contain?: boolean;
  style?: StyleProp<ViewStyle>;
}
