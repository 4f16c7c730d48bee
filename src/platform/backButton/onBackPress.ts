import { BackHandler } from 'react-native';

/**
 * Hears the system's back action until the returned function is called. The last one who asked is told first;
 * true takes the press, and nobody else hears of it.
 */
export function onBackPress(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
