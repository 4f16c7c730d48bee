import { Keyboard } from 'react-native';

/**
 * With `onScrollBeginDrag`, it closes the keyboard when a list is dragged. `keyboardDismissMode` would do so in a browser
 * at every scroll, also at the one that shows the focused field.
 */
export const dismissKeyboard = (): void => Keyboard.dismiss();
