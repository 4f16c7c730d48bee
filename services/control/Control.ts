import type { FlagVariant } from '@/platform/flags/FlagService';
import { Faults } from './Faults';

/** Features that everybody has by now. All other flags choose between two variants of a screen. */
const FINISHED_FEATURES = [
  'golden-hour',
  'player-teleport',
  'first-join-gift',
  'studio-listener-fireglow-orb-use',
];

/** State set by tests, and what the app has sent to its telemetry services. */
export class Control {
  readonly faults = new Faults();
  readonly flags: Record<string, FlagVariant> = Object.fromEntries(
    FINISHED_FEATURES.map((key) => [key, { value: 'on' }]),
  );
  readonly events: object[] = [];
  readonly reports: object[] = [];
  /** Who joined the sound of a studio, and when their microphones were on. */
  readonly voice: object[] = [];
}

const MOST_KEPT = 5000;

export function note(list: object[], entry: object): void {
  list.push(entry);
  if (list.length > MOST_KEPT) list.shift();
}
