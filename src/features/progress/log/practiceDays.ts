import type { PlayedStudioRecord } from '@/data/progress/contract/practiceLog';
import { formatAsISODate } from '@/format/dates';
import { DAY } from '@/format/durations';
import { actualDayForUser, type TimeOwner, toPresentClock } from '@/format/timeZones';
import { isDefined } from '@/format/values';

/** The studios of each day on which there are some. A day is written as "2024-03-05", a month as "2024-03". */
export type CalendarMarked = Record<string, { studios: PlayedStudioRecord[] }>;

const toDay = (utcMidnight: number) => new Date(utcMidnight).toISOString().slice(0, 10);

/** Days since Monday. */
const toWeekday = (utcMidnight: number) => (new Date(utcMidnight).getUTCDay() + 6) % 7;

/** Today where the log's owner lives, or where this device is when that isn't known. */
export function getToday(owner: TimeOwner, now = Date.now()): string {
  const isKnown = isDefined(owner.timeZone) || isDefined(owner.userTimeOffset);
  return isKnown ? actualDayForUser(now, toPresentClock(owner)) : formatAsISODate(new Date(now));
}

/** From Monday to Sunday. */
export function getDaysOfWeek(today: string): string[] {
  const midnight = Date.parse(today);
  const monday = midnight - toWeekday(midnight) * DAY;
  return Array.from({ length: 7 }, (_, index) => toDay(monday + index * DAY));
}

/** This month and those before it, the newest first. */
export function getMonths(today: string, count: number): string[] {
  const [year = 0, month = 1] = today.split('-').map(Number);
  return Array.from({ length: count }, (_, index) => toDay(Date.UTC(year, month - 1 - index)).slice(0, 7));
}

/** By weeks from Monday on, with nothing where a week belongs to another month. */
export function getWeeksOfMonth(month: string): (string | undefined)[][] {
  const first = Date.parse(`${month}-01`);
  const monday = first - toWeekday(first) * DAY;
  const weeks: (string | undefined)[][] = [];
  for (let start = monday; start === monday || toDay(start).startsWith(month); start += 7 * DAY) {
    const days = Array.from({ length: 7 }, (_, index) => toDay(start + index * DAY));
    weeks.push(days.map((day) => (day.startsWith(month) ? day : undefined)));
  }
  return weeks;
}

/** Hours practised on each day of this week, from Monday on. */
export const getHoursOfWeek = (calendarMarked: CalendarMarked, today: string): number[] =>
  getDaysOfWeek(today).map((day) =>
    (calendarMarked[day]?.studios ?? []).reduce((sum, { totalMinutes }) => sum + totalMinutes / 60, 0),
  );

/** "45m", and from two hours on "2.5h". */
export const formatYAxis = (hours: number): string =>
  hours < 2 ? `${Math.round(60 * hours)}m` : `${hours.toFixed(1)}h`;
