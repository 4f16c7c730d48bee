import type { FadeStops } from '@/platform/fadeMask/FadeMask';

/** Fades the content out towards one edge. */
export const EDGE_FADE: FadeStops = [
  [0, 0],
  [0.18, 1],
  [1, 1],
];

/** For a scrolling text that enters at one end and leaves at the other. */
export const ENDS_FADE: FadeStops = [
  [0, 0],
  [0.08, 0.8],
  [0.15, 1],
  [0.85, 1],
  [0.92, 0.8],
  [1, 0],
];

/** For content that only fades sometimes. Removing the mask would remount it. */
export const NO_FADE: FadeStops = [
  [0, 1],
  [1, 1],
];
