export { View as KeepTouches } from 'react-native';
