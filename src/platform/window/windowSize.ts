import { Dimensions } from 'react-native';

/** The app's window when the app was loaded. */
export const windowSize = Dimensions.get('window');

/** The whole screen, with the parts that belong to the system. */
export const screenSize = Dimensions.get('screen');

/** Widest that the app is drawn; in a browser it stands in the middle of the page like a phone. */
export const maxAppWidth = Number.POSITIVE_INFINITY;
