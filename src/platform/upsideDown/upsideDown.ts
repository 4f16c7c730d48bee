import { Platform, type ViewStyle } from 'react-native';

/**
 * Turns a view over, and back again what stands in it: so a list grows upwards from its lower edge.
 * Android is slow to mirror a long scrolling view in one direction only; turning it round is quick.
 */
export const upsideDown: ViewStyle = {
  transform: [Platform.OS === 'android' ? { scale: -1 } : { scaleY: -1 }],
};
