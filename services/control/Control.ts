import type { FlagVariant } from '@/platform/flags/FlagService';
import { Faults } from './Faults';

/** What tests set, and what the app told its telemetry services. */
export class Control {
  readonly faults = new Faults();
  readonly flags: Record<string, FlagVariant> = {};
  readonly events: object[] = [];
  readonly reports: object[] = [];
}

const MOST_KEPT = 5000;

/** Keeps the newest ones. */
export function note(list: object[], entry: object): void {
  list.push(entry);
  if (list.length > MOST_KEPT) list.shift();
}
