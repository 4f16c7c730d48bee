import { Dimensions, type DimensionValue, Platform } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

import { useWindowHeight } from '@/platform/keyboard/useWindowHeight';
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

/**
 * A share of the screen's height, and some points more, for styles. In a browser it is a CSS length, which follows the
 * window when that gets higher or lower.
 */
export const shareOfHeight = (share: number, points = 0): DimensionValue =>
  Platform.OS === 'web'
    ? (`calc(${100 * share}dvh + ${points}px)` as DimensionValue)
    : share * DIM_HEIGHT + points;

/** The same for calculations. Renders again when a browser's window changes. */
export function useScreenHeight(): number {
  const windowHeight = useWindowHeight();
  return Platform.OS === 'web' ? windowHeight : DIM_HEIGHT;
}

export const PAGE_HEIGHT = shareOfHeight(1);
export const SHEET_HEIGHT = shareOfHeight(1, -Space.XXL);

/** Height of a tab screen's content. */
export const SCREEN_HEIGHT =
  DIM_HEIGHT - NAV_HEIGHT - NAV_HEIGHT_TOP - (initialWindowMetrics?.insets.top ?? 0);
