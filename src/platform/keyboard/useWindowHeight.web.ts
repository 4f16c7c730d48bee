import { useWindowDimensions } from 'react-native';

/** A browser's `useWindowDimensions` leaves out what the keyboard covers. */
export function useWindowHeight(): number {
  useWindowDimensions(); // renders again when the window changes
  // Safari's `innerHeight` gets smaller while the page is magnified. The other height doesn't grow when a phone hides the
  // address bar.
  return Math.max(window.innerHeight, document.documentElement.clientHeight);
}
