import type { ReminderDays } from './ReminderDays';

const DEFAULT_SLOTS = [true, false, true, false, true, false, false];

/** Monday, Wednesday and Friday at the given local hour. */
export function getDefaultReminderDays(hour: number): ReminderDays {
  const now = new Date();
  const monday = now.getDate() - ((now.getDay() + 6) % 7);
  return DEFAULT_SLOTS.map((isOn, slot) =>
    isOn ? new Date(now.getFullYear(), now.getMonth(), monday + slot, hour).getUTCDay() : null,
  );
}
