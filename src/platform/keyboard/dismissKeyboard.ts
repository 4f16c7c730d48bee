import { Keyboard } from 'react-native';

/** Ends typing: the field in use loses the focus. */
export const dismissKeyboard = (): void => Keyboard.dismiss();
