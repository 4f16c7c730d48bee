/** Stands around the app, which can then follow the on-screen keyboard. */
export { KeyboardProvider as KeyboardRoot } from 'react-native-keyboard-controller';
