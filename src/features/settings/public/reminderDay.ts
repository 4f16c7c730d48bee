import type { ReminderDays } from '@/data/users/contract/reminders';

/**
 * The weekday in UTC (0 is Sunday) on which a reminder falls that is due at the time of day of `time`, on the given
 * day of the user's own week (0 is Monday).
 */
export function getReminderDay(slot: number, time: Date): number {
  const now = new Date();
  const day = now.getDate() - now.getDay() + slot + 1;
  return new Date(now.getFullYear(), now.getMonth(), day, time.getHours(), time.getMinutes()).getUTCDay();
}

/** At another time of day a reminder may fall on another day in UTC. */
export const moveReminderDays = (days: ReminderDays, time: Date): ReminderDays =>
  days.map((day, slot) => (day === null ? null : getReminderDay(slot, time)));
