import { KEYBOARDS } from './keyboards';
import { OTHERS } from './others';
import type { Performance } from './Performance';
import { STRINGS } from './strings';
import { WINDS } from './winds';

/** How each instrument, and each further category of studios, is played. */
const PERFORMANCES: Readonly<Record<string, () => Performance>> = {
  ...STRINGS,
  ...KEYBOARDS,
  ...WINDS,
  ...OTHERS,
};

/** Those who play nothing that is known here read and conduct. */
export function getPerformance(instrument: string): Performance {
  const perform = Object.hasOwn(PERFORMANCES, instrument) ? PERFORMANCES[instrument] : undefined;
  return perform?.() ?? OTHERS.music();
}
