import { KEYBOARDS } from './keyboards';
import { OTHERS } from './others';
import type { Performance } from './Performance';
import { STRINGS } from './strings';
import { WINDS } from './winds';

/** Keyed by instrument, or by one of the other categories of studios. */
const PERFORMANCES: Readonly<Record<string, () => Performance>> = {
  ...STRINGS,
  ...KEYBOARDS,
  ...WINDS,
  ...OTHERS,
};

/** Without a known instrument, people read a score and conduct. */
export function getPerformance(instrument: string): Performance {
  const perform = Object.hasOwn(PERFORMANCES, instrument) ? PERFORMANCES[instrument] : undefined;
  return perform?.() ?? OTHERS.music();
}
