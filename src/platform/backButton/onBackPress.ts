import { BackHandler } from 'react-native';

/**
 * Subscribes to the back button; returns a function that unsubscribes. The newest handler runs first, and
 * returning true keeps the press from the others.
 */
export function onBackPress(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
