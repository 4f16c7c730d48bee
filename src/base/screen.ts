import { Dimensions, Platform } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

import { DEVICE_XL } from '@/theme/deviceSize';
import { Space } from '@/theme/Space';

// In a browser, "screen" is the whole monitor, but the app has only the window.
const screenSize = Dimensions.get(Platform.OS === 'web' ? 'window' : 'screen');

/** Size of the physical screen, measured once, at load. The theme's `DIM_WIDTH` is that of the window. */
export const DIM_HEIGHT = screenSize.height;
export const DIM_WIDTH = screenSize.width;
export const WIN_HEIGHT = Dimensions.get('window').height;

export const NAV_HEIGHT = DEVICE_XL ? 100 : 68;
export const NAV_HEIGHT_TOP = DEVICE_XL ? 80 : 50;
export const FILTER_HEIGHT = DEVICE_XL ? 60 : 40;

export const SHEET_HEIGHT = DIM_HEIGHT - Space.XXL;

/** Height of a tab screen's content. */
export const SCREEN_HEIGHT =
  DIM_HEIGHT - NAV_HEIGHT - NAV_HEIGHT_TOP - (initialWindowMetrics?.insets.top ?? 0);
