import { useWindowDimensions } from 'react-native';

/** A browser's `useWindowDimensions` leaves out what the keyboard covers. */
export function useWindowHeight(): number {
  useWindowDimensions(); // renders again when the window changes
  return window.innerHeight;
}
