import { Dimensions } from 'react-native';

/** EXPO_PUBLIC_PHONE_FRAME=off lets the app fill the page, as on a tablet. */
export const maxAppWidth = process.env.EXPO_PUBLIC_PHONE_FRAME === 'off' ? Number.POSITIVE_INFINITY : 480;

const page = Dimensions.get('window');

export const windowSize = { width: Math.min(page.width, maxAppWidth), height: page.height };

/** The monitor says nothing about the app: the frame is the phone's screen. */
export const screenSize = windowSize;
