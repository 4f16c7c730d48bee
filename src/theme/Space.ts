/*
 * Picks one scale of distances when the module loads, by the size class of the window. Later
 * changes of the window's size don't alter it.
 */
import { type DeviceSizeClass, deviceSizeClass } from './deviceSize';

const phone = {
  None: 0,
  XXXS: 2,
  XXS: 4,
  XS: 8,
  S: 12,
  M: 16,
  L: 24,
  LL: 32,
  XL: 40,
  XXL: 48,
  XXXL: 64,
  XXXXL: 80,
  XXXXXL: 96,
};

/**
 * Taken from `phone`, so a new name there must also be added to the `XL` and `small` scales to
 * compile.
 */
export type SpaceSize = keyof typeof phone;

const scales: Record<DeviceSizeClass, Readonly<Record<SpaceSize, number>>> = {
  XL: {
    None: 0,
    XXXS: 4,
    XXS: 8,
    XS: 12,
    S: 16,
    M: 24,
    L: 32,
    LL: 40,
    XL: 48,
    XXL: 52,
    XXXL: 72,
    XXXXL: 96,
    XXXXXL: 120,
  },
  L: phone,
  M: phone,
  small: {
    None: 0,
    XXXS: 2,
    XXS: 3,
    XS: 6,
    S: 10,
    M: 14,
    L: 20,
    LL: 30,
    XL: 35,
    XXL: 40,
    XXXL: 48,
    XXXXL: 64,
    XXXXXL: 80,
  },
};

/**
 * `Space.M` is 24 in a window 768 points wide, 16 at 390 and 14 at 360.
 */
export const Space = scales[deviceSizeClass];
