import type { FlagVariant } from '@/platform/flags/FlagService';
import { Faults } from './Faults';

/** Flags of features that everybody has by now; the others choose between two forms of a screen. */
const FINISHED_FEATURES = [
  'golden-hour',
  'player-teleport',
  'first-join-gift',
  'studio-listener-fireglow-orb-use',
];

/** What tests set, and what the app told its telemetry services. */
export class Control {
  readonly faults = new Faults();
  readonly flags: Record<string, FlagVariant> = Object.fromEntries(
    FINISHED_FEATURES.map((key) => [key, { value: 'on' }]),
  );
  readonly events: object[] = [];
  readonly reports: object[] = [];
  /** Who came to the studios' sound, and when their microphones were open. */
  readonly voice: object[] = [];
}

const MOST_KEPT = 5000;

/** Keeps the newest ones. */
export function note(list: object[], entry: object): void {
  list.push(entry);
  if (list.length > MOST_KEPT) list.shift();
}
