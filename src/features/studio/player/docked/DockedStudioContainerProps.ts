import type { SharedValue } from 'react-native-reanimated';

export interface DockedStudioContainerProps {
  /** How far the studio's page has come up: 0 minimized, 1 over the whole screen. */
  animatedIndex: SharedValue<number>;
  /** Height of what stands below the minimized bar. */
  bottomInset: number;
}
