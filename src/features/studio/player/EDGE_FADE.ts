import type { FadeStops } from '@/platform/fadeMask/FadeMaskProps';

/** Fades the content out towards one edge. */
export const EDGE_FADE: FadeStops = [
  [0, 0],
  [0.18, 1],
  [1, 1],
];
