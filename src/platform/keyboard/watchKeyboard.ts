import { KeyboardEvents } from 'react-native-keyboard-controller';

/** Reports the height of the on-screen keyboard once it is open, and 0 once it is hidden. */
export function watchKeyboard(onChange: (height: number) => void): () => void {
  const subscriptions = [
    KeyboardEvents.addListener('keyboardDidShow', ({ height }) => onChange(height)),
    KeyboardEvents.addListener('keyboardDidHide', () => onChange(0)),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}
