import { useWindowDimensions } from 'react-native';

/** Height of the window, with what the on-screen keyboard covers. */
export const useWindowHeight = (): number => useWindowDimensions().height;
