import type { FadeStops } from '@/platform/fadeMask/FadeMaskProps';

/** A passing text comes in at one end and goes out at the other. */
export const ENDS_FADE: FadeStops = [
  [0, 0],
  [0.08, 0.8],
  [0.15, 1],
  [0.85, 1],
  [0.92, 0.8],
  [1, 0],
];
