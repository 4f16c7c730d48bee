import { MINUTE } from '@/format/durations';

/**
 * One slot for each day of the user's week, starting on Monday; null means no reminder. A number is the
 * weekday in UTC (0 is Sunday) at the time of the reminder, which may differ from the local weekday.
 */
export type ReminderDays = readonly (number | null)[];

const DEFAULT_SLOTS = [true, false, true, false, true, false, false];

/** Monday, Wednesday and Friday at the given local hour. */
export function getDefaultReminderDays(hour: number): ReminderDays {
  const now = new Date();
  const monday = now.getDate() - ((now.getDay() + 6) % 7);
  return DEFAULT_SLOTS.map((isOn, slot) =>
    isOn ? new Date(now.getFullYear(), now.getMonth(), monday + slot, hour).getUTCDay() : null,
  );
}

export const DEFAULT_REMINDER_HOUR = 18;

/** What clocks show that are this many minutes behind UTC, in the date's UTC fields. */
export const toWallTime = (time: Date, timezoneOffset: number): Date =>
  new Date(time.getTime() - timezoneOffset * MINUTE);

/** The chosen hour and minute on this device's clock, which may be in another time zone by now. */
export function getLocalReminderTime({
  reminderTime,
  timezoneOffset = reminderTime.getTimezoneOffset(),
}: {
  reminderTime: Date;
  timezoneOffset?: number;
}): Date {
  const chosen = toWallTime(reminderTime, timezoneOffset);
  const time = new Date(reminderTime);
  time.setHours(chosen.getUTCHours(), chosen.getUTCMinutes());
  return time;
}

/** Only the time of day matters. */
export function getDefaultReminderTime(): Date {
  const time = new Date();
  time.setHours(DEFAULT_REMINDER_HOUR, 0, 0, 0);
  return time;
}
