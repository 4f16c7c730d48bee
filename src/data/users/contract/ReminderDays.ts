/**
 * One slot for each day of the user's own week, Monday first; null without a reminder. A number is the weekday
 * in UTC (0 is Sunday) at the moment of the reminder, which may be the day before or after.
 */
export type ReminderDays = readonly (number | null)[];
