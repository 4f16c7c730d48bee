import type { FadeStops } from '@/platform/fadeMask/FadeMaskProps';

/** Content disappears towards one edge. */
export const EDGE_FADE: FadeStops = [
  [0, 0],
  [0.18, 1],
  [1, 1],
];
