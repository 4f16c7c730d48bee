import type { FadeStops } from '@/platform/fadeMask/FadeMaskProps';

/** For content that only fades at times: it must not be mounted anew for that. */
export const NO_FADE: FadeStops = [
  [0, 1],
  [1, 1],
];
