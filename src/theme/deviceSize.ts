import { Dimensions } from 'react-native';

export type DeviceSizeClass = 'XL' | 'L' | 'M' | 'small';

export function getDeviceSizeClass(windowWidth: number): DeviceSizeClass {
  if (windowWidth >= 768) return 'XL';
  if (windowWidth >= 414) return 'L';
  return windowWidth > 360 ? 'M' : 'small';
}

/** Width of the app's window at load; it stays the same when the device is rotated. */
export const DIM_WIDTH = Dimensions.get('window').width;

export const deviceSizeClass = getDeviceSizeClass(DIM_WIDTH);

export const DEVICE_XL = deviceSizeClass === 'XL';
export const DEVICE_L = deviceSizeClass === 'L';
export const DEVICE_M = deviceSizeClass === 'L' || deviceSizeClass === 'M';

/** Tablets use the phone layout. */
export const IsDevicePad = false;
