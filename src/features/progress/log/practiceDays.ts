import type { PlayedStudioRecord } from '@/data/progress/contract/practiceLog';
import { formatAsISODate } from '@/format/dates';
import { DAY } from '@/format/durations';
import { actualDayForUser, type TimeOwner, toPresentClock } from '@/format/timeZones';
import { isDefined } from '@/format/values';
import { getMonthWeeks } from '@/ui/dates/weeks';

/** The studios of each day that has any. A day is written as "2024-03-05", a month as "2024-03". */
export type CalendarMarked = Record<string, { studios: PlayedStudioRecord[] }>;

const toDay = (utcMidnight: number) => new Date(utcMidnight).toISOString().slice(0, 10);

/** Today in the owner's time zone, or in the device's if that is unknown. */
export function getToday(owner: TimeOwner, now = Date.now()): string {
  const isKnown = isDefined(owner.timeZone) || isDefined(owner.userTimeOffset);
  return isKnown ? actualDayForUser(now, toPresentClock(owner)) : formatAsISODate(new Date(now));
}

/** From Monday to Sunday. */
export function getDaysOfWeek(today: string): string[] {
  const midnight = Date.parse(today);
  const monday = midnight - ((new Date(midnight).getUTCDay() + 6) % 7) * DAY;
  return Array.from({ length: 7 }, (_, index) => toDay(monday + index * DAY));
}

/** The current month and those before it, newest first. */
export function getMonths(today: string, count: number): string[] {
  const [year = 0, month = 1] = today.split('-').map(Number);
  return Array.from({ length: count }, (_, index) => toDay(Date.UTC(year, month - 1 - index)).slice(0, 7));
}

/** Weeks start on Monday. The days of other months are undefined. */
export function getWeeksOfMonth(month: string): (string | undefined)[][] {
  const weeks = getMonthWeeks(new Date(`${month}-01T00:00`));
  return weeks.map((week) => week.map((day) => day && formatAsISODate(day)));
}

/** Hours practised on each day of this week, starting on Monday. */
export const getHoursOfWeek = (calendarMarked: CalendarMarked, today: string): number[] =>
  getDaysOfWeek(today).map((day) =>
    (calendarMarked[day]?.studios ?? []).reduce((sum, { totalMinutes }) => sum + totalMinutes / 60, 0),
  );

/** "45m" or, from two hours, "2.5h". */
export const formatYAxis = (hours: number): string =>
  hours < 2 ? `${Math.round(60 * hours)}m` : `${hours.toFixed(1)}h`;
