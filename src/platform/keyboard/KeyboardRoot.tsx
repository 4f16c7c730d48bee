/** Wraps the app, so that it can follow the on-screen keyboard. */
export { KeyboardProvider as KeyboardRoot } from 'react-native-keyboard-controller';
