import {
  formatAsISODateTime,
  formatDateUTC,
  formatDateYear,
  formatDayTime,
  formatGroupTime,
  formatMonthDay,
  formatNotifTime,
  formatStartingDate,
  formatTimeLeft,
  formatTimeMedian,
  formatTimePassed,
  formatUTCTimeMedian,
  getUnixFromPubnub,
  toTimetoken,
} from '@/format/dates';
import { DAY, HOUR, MINUTE } from '@/format/durations';

/** A Friday in the time zone of the machine, because these texts follow the user's own clock. */
const now = new Date(2024, 0, 5, 14, 30);

beforeEach(() => {
  jest.useFakeTimers({ now });
});

test('times use a twelve-hour clock, and dates have their own short names', () => {
  const times = [0, 9, 12, 23].map((hour) => formatTimeMedian(new Date(2024, 0, 5, hour, 5)));
  expect(times).toEqual(['12:05 am', '9:05 am', '12:05 pm', '11:05 pm']);
  const months = [4, 5, 6, 7, 8].map((month) => formatMonthDay(new Date(2024, month, 12)));
  expect(months).toEqual(['May 12', 'June 12', 'July 12', 'Aug 12', 'Sept 12']);
  expect(formatDateYear(now)).toBe('January 5, 2024');
  expect(formatAsISODateTime(new Date(2024, 2, 5, 7, 4, 9))).toBe('2024-03-05T07:04:09');
  const lateInUtc = new Date('2024-12-31T23:59:00Z');
  expect(`${formatDateUTC(lateInUtc)} ${formatUTCTimeMedian(lateInUtc)}`).toBe('December 31 11:59 pm');
});

test.each([
  ['this morning', new Date(2024, 0, 5, 0, 5), '12:05 am', '12:05 am', 'Today'],
  ['late yesterday', new Date(2024, 0, 4, 23, 59), 'Thu', 'Yesterday', 'Jan 4'],
  ['two days ago', new Date(2024, 0, 3, 0, 0), 'Wed', 'Jan 3', 'Jan 3'],
  ['three days ago', new Date(2024, 0, 2, 23, 59), 'Jan 2', 'Jan 2', 'Jan 2'],
  ['tomorrow', new Date(2024, 0, 6, 1, 0), 'Jan 6', 'Jan 6', 'Jan 6'],
  ['a year ago', new Date(2023, 0, 5, 14, 30), 'Jan 5', 'Jan 5', 'Jan 5'],
])('%s, in a chat, a group and a notification', (_when, date, chat, group, notification) => {
  expect([formatDayTime(date), formatGroupTime(date), formatNotifTime(date)]).toEqual([
    chat,
    group,
    notification,
  ]);
});

test.each([
  [-MINUTE, 'Just now'],
  [29_999, 'Just now'],
  [30_000, '1m ago'],
  [HOUR, '60m ago'],
  [HOUR + 1, '1h ago'],
  [DAY, '24h ago'],
  [2 * DAY, '1d ago'],
  [2 * DAY + 1, 'January 3'],
])('%s ms ago is "%s"', (age, text) => {
  expect(formatTimePassed(new Date(now.getTime() - age), 'ago')).toBe(text);
});

test.each([
  [new Date(2024, 0, 5, 9), 'Starts today'],
  [new Date(2024, 0, 4, 9), 'Started Jan 4'],
  [new Date(2024, 0, 6, 0, 30), 'Starts in 1 day'],
  [new Date(2024, 0, 8, 14, 30), 'Starts in 3 days'],
])('an event of %s: "%s"', (start, text) => {
  expect(formatStartingDate(start)).toBe(text);
});

test.each([
  [-HOUR, 'Ended today'],
  [-DAY, 'Ended Jan 4'],
  [0, '0 minutes left'],
  [40_000, '1 minute left'],
  [HOUR - 20_000, '60 minutes left'],
  [DAY - 20 * MINUTE, '24 hours left'],
  [1.5 * DAY, '2 days left'],
])('%s ms before the end: "%s"', (left, text) => {
  expect(formatTimeLeft(new Date(now.getTime() + left))).toBe(text);
});

test('a timetoken means the same moment as a number and as a string', () => {
  expect(getUnixFromPubnub('17044650001235000').getTime()).toBe(1_704_465_000_123);
  expect(getUnixFromPubnub(17_044_650_001_235_000)).toEqual(getUnixFromPubnub('17044650001235000'));
  expect(toTimetoken(1_704_465_000_123)).toBe('17044650001230000');
});
