export const DEFAULT_REMINDER_HOUR = 18;

/** Only its time of day counts. */
export function getDefaultReminderTime(): Date {
  const time = new Date();
  time.setHours(DEFAULT_REMINDER_HOUR, 0, 0, 0);
  return time;
}
