import { DAY, HOUR, MINUTE } from './durations';
import { formatPluralString, formatTimeZero } from './numbers';

/** Anything that a `Date` can be built from. */
export type Instant = Date | number | string;

export const MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
] as const;

export const MONTHS_ABB = [
  'Jan',
  'Feb',
  'Mar',
  'Apr',
  'May',
  'June',
  'July',
  'Aug',
  'Sept',
  'Oct',
  'Nov',
  'Dec',
] as const;

/** By the weekday of `Date`: Sunday first. */
export const WEEKDAY = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'] as const;

export const toDate = (instant: Instant | null | undefined): Date | undefined =>
  instant ? new Date(instant) : undefined;

/** The time of the messaging service, which counts units of 100 nanoseconds. */
export const toTimetoken = (time: Date | number): string => `${Math.round(Number(time))}0000`;

export function getUnixFromPubnub(timetoken: number | string): Date {
  return new Date(Math.trunc(Number(timetoken) / 10_000));
}

/** "2024-01-05", the local day */
export function formatAsISODate(date: Date): string {
  const year = String(date.getFullYear()).padStart(4, '0');
  return `${year}-${formatTimeZero(date.getMonth() + 1)}-${formatTimeZero(date.getDate())}`;
}

/** "2024-01-05T17:04:09", local time without a zone */
export function formatAsISODateTime(date: Date): string {
  const time = [date.getHours(), date.getMinutes(), date.getSeconds()].map(formatTimeZero).join(':');
  return `${formatAsISODate(date)}T${time}`;
}

export function getIsOnSameDay(a: Date, b: Date): boolean {
  return formatAsISODate(a) === formatAsISODate(b);
}

/** Calendar days since the date: 0 for today, 1 for yesterday. */
function getDaysAgo(date: Date, at: number): number {
  const now = new Date(at);
  const today = Date.UTC(now.getFullYear(), now.getMonth(), now.getDate());
  return (today - Date.UTC(date.getFullYear(), date.getMonth(), date.getDate())) / DAY;
}

function formatClock(hour: number, minute: number): string {
  return `${hour % 12 || 12}:${formatTimeZero(minute)} ${hour < 12 ? 'am' : 'pm'}`;
}

/** "9:05 am" */
export function formatTimeMedian(date: Date): string {
  return formatClock(date.getHours(), date.getMinutes());
}

export function formatUTCTimeMedian(date: Date): string {
  return formatClock(date.getUTCHours(), date.getUTCMinutes());
}

export function formatMonth(instant: Instant): string {
  return MONTHS[new Date(instant).getMonth()] ?? '';
}

/** "Jan 5" */
export function formatMonthDay(instant: Instant): string {
  const date = new Date(instant);
  return `${MONTHS_ABB[date.getMonth()]} ${date.getDate()}`;
}

/** "January 5" */
export function formatDate(instant: Instant): string {
  return `${formatMonth(instant)} ${new Date(instant).getDate()}`;
}

export function formatDateUTC(instant: Instant): string {
  const date = new Date(instant);
  return `${MONTHS[date.getUTCMonth()]} ${date.getUTCDate()}`;
}

/** "January 5, 2024" */
export function formatDateYear(date: Date): string {
  return `${formatDate(date)}, ${date.getFullYear()}`;
}

/** For chats: "9:05 am" today, "Mon" for the two days before, else "Jan 5". */
export function formatDayTime(date: Date, now = Date.now()): string {
  const daysAgo = getDaysAgo(date, now);
  if (daysAgo === 0) {
    return formatTimeMedian(date);
  }
  return daysAgo === 1 || daysAgo === 2 ? (WEEKDAY[date.getDay()] ?? '') : formatMonthDay(date);
}

/** For groups: "9:05 am" today, "Yesterday", else "Jan 5". */
export function formatGroupTime(date: Date, now = Date.now()): string {
  const daysAgo = getDaysAgo(date, now);
  if (daysAgo === 0) {
    return formatTimeMedian(date);
  }
  return daysAgo === 1 ? 'Yesterday' : formatMonthDay(date);
}

/** For notifications: "Today", else "Jan 5". */
export function formatNotifTime(date: Date, now = Date.now()): string {
  return getDaysAgo(date, now) === 0 ? 'Today' : formatMonthDay(date);
}

export function formatStartingDate(start: Date, now = Date.now()): string {
  if (getIsOnSameDay(start, new Date(now))) {
    return 'Starts today';
  }
  if (start.getTime() < now) {
    return `Started ${formatMonthDay(start)}`;
  }
  const days = Math.round((start.getTime() - now) / DAY);
  return `Starts in ${formatPluralString(Math.max(days, 1), 'day')}`;
}

export function formatTimeLeft(end: Date, now = Date.now()): string {
  const left = end.getTime() - now;
  if (left < 0) {
    return getIsOnSameDay(end, new Date(now)) ? 'Ended today' : `Ended ${formatMonthDay(end)}`;
  }
  if (left < HOUR) {
    return `${formatPluralString(Math.round(left / MINUTE), 'minute')} left`;
  }
  if (left < DAY) {
    return `${formatPluralString(Math.round(left / HOUR), 'hour')} left`;
  }
  return `${formatPluralString(Math.round(left / DAY), 'day')} left`;
}

/** "Just now", "12m", "5h", "1d", then the plain date. With the suffix "ago": "12m ago". */
export function formatTimePassed(date: Date, suffix = '', now = Date.now()): string {
  const age = now - date.getTime();
  const end = suffix && ` ${suffix}`;
  if (age > 2 * DAY) {
    return formatDate(date);
  }
  if (age > DAY) {
    return `1d${end}`;
  }
  if (age > HOUR) {
    return `${Math.round(age / HOUR)}h${end}`;
  }
  // The device's clock may be behind the server's, which puts the date ahead.
  const minutes = Math.round(age / MINUTE);
  return minutes <= 0 ? 'Just now' : `${minutes}m${end}`;
}
