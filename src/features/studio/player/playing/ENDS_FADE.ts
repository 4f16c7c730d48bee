import type { FadeStops } from '@/platform/fadeMask/FadeMaskProps';

/** For a scrolling text that enters at one end and leaves at the other. */
export const ENDS_FADE: FadeStops = [
  [0, 0],
  [0.08, 0.8],
  [0.15, 1],
  [0.85, 1],
  [0.92, 0.8],
  [1, 0],
];
