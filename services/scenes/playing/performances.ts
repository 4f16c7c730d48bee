import { KEYBOARDS } from './keyboards';
import { OTHERS } from './others';
import type { Performance } from './Performance';
import { STRINGS } from './strings';
import { WINDS } from './winds';

/** How each instrument, and each further category of studios, is played. */
export const PERFORMANCES: Readonly<Record<string, () => Performance>> = {
  ...STRINGS,
  ...KEYBOARDS,
  ...WINDS,
  ...OTHERS,
};
