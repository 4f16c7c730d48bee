import type { SharedValue } from 'react-native-reanimated';

export interface DockedStudioContainerProps {
  /** How far the studio's page is open: 0 is minimized, 1 fills the screen. */
  animatedIndex: SharedValue<number>;
  /** Height of the tab bar below the minimized studio. */
  bottomInset: number;
}
