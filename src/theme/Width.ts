/*
 * Widths in points, fixed at load: most image widths follow the `Space` scale, so they grow and
 * shrink with the size class.
 */
import { DEVICE_XL, DIM_WIDTH } from './deviceSize';
import { Space } from './Space';

/**
 * On a normal phone `ImageXXXL` is 2 * 96 + 8 = 200; on the `XL` scale it is 2 * 120 + 12 = 252.
 */
export const Width = {
  Dot: DEVICE_XL ? 16 : 12,
  Screen: DIM_WIDTH,
  ImageXXXL: 2 * Space.XXXXXL + Space.XS,
  ImageXXL: Space.XXXXXL + Space.XXXL,
  ImageXL: Space.XXXXXL + Space.M,
  ImageLL: Space.XXXXXL,
  ImageL: Space.XXXXL,
  ImageM: Space.XXXL,
  ImageS: Space.XXL,
  ImageXS: Space.XL,
  ImageXXS: Space.LL,
  ImageXXXS: Space.L,
  ImageXXXXS: Space.M,
  ImageXXXXXS: Space.S,
  Button: 190,
  ButtonSmall: 100,
} as const;

export type WidthSize = keyof typeof Width;
