import type { FadeStops } from '@/platform/fadeMask/FadeMaskProps';

/** For content that only fades at times: it must not remount for that. */
export const NO_FADE: FadeStops = [
  [0, 1],
  [1, 1],
];
