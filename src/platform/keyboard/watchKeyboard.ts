import { Keyboard } from 'react-native';

/** Tells the height of the on-screen keyboard whenever it has been shown, and 0 once it is hidden. */
export function watchKeyboard(onChange: (height: number) => void): () => void {
  const subscriptions = [
    Keyboard.addListener('keyboardDidShow', (event) => onChange(event.endCoordinates.height)),
    Keyboard.addListener('keyboardDidHide', () => onChange(0)),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}
