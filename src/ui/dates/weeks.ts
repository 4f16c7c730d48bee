/** The app's weeks start on Monday. */
export const WEEK_DAYS = [
  'Monday',
  'Tuesday',
  'Wednesday',
  'Thursday',
  'Friday',
  'Saturday',
  'Sunday',
] as const;

/** The days of neighbouring months are undefined. */
export function getMonthWeeks(month: Date): (Date | undefined)[][] {
  const year = month.getFullYear();
  const index = month.getMonth();
  const daysBefore = (new Date(year, index, 1).getDay() + 6) % 7;
  const length = new Date(year, index + 1, 0).getDate();
  return Array.from({ length: Math.ceil((daysBefore + length) / 7) }, (_week, week) =>
    Array.from({ length: 7 }, (_day, day) => {
      const date = 7 * week + day - daysBefore + 1;
      return date >= 1 && date <= length ? new Date(year, index, date) : undefined;
    }),
  );
}
