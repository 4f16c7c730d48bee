export { View as KeepFocus } from 'react-native';
