import type { ReminderDays } from '@/data/users/contract/reminders';

/**
 * The UTC weekday (0 is Sunday) of a reminder on day `slot` of the user's own week (0 is Monday), at the time
 * of day of `time`.
 */
export function getReminderDay(slot: number, time: Date): number {
  const now = new Date();
  const day = now.getDate() - now.getDay() + slot + 1;
  return new Date(now.getFullYear(), now.getMonth(), day, time.getHours(), time.getMinutes()).getUTCDay();
}

/** A different time of day may move a reminder to another UTC weekday. */
export const moveReminderDays = (days: ReminderDays, time: Date): ReminderDays =>
  days.map((day, slot) => (day === null ? null : getReminderDay(slot, time)));
