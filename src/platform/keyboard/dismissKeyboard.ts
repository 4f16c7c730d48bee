import { Keyboard } from 'react-native';

/**
 * With `onScrollBeginDrag`, it closes the keyboard when a list is dragged in the Android app. Browsers don't report drags;
 * `keyboardDismissMode` would close it there at every scroll, also at the one that shows the focused field.
 */
export const dismissKeyboard = (): void => Keyboard.dismiss();
