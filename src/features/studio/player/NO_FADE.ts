import type { FadeStops } from '@/platform/fadeMask/FadeMaskProps';

/** For content that only fades sometimes. Removing the mask would remount it. */
export const NO_FADE: FadeStops = [
  [0, 1],
  [1, 1],
];
