import { BackHandler } from 'react-native';

/**
 * Subscribes to the system's back action until the returned function is called. The latest handler runs first;
 * with true it takes the press, and the others don't run.
 */
export function onBackPress(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
