import {
  DAY,
  formatDuration,
  formatHHMMfromMins,
  formatHHMMSSFromMillis,
  formatMMSSFromMillis,
  getDurationTimeComponents,
  HOUR,
  MINUTE,
} from '@/format/durations';

test.each([
  [undefined, '00:00:00'],
  [0, '00:00:00'],
  [-5, '00:00:00'],
  [999, '00:00'],
  [65_000, '01:05'],
  [HOUR - 1, '59:59'],
  [HOUR, '01:00:00'],
  [100 * HOUR, '100:00:00'],
])('a clock at %s ms shows %s', (milliseconds, text) => {
  expect(formatHHMMSSFromMillis(milliseconds)).toBe(text);
});

test.each([
  [-1, ''],
  [0, '0m'],
  [59.9, '59m'],
  [65, '1h 5m'],
  [60 * (22 / 60 + 7 / 60), '29m'],
  [100 * 60, '100h 0m'],
  [101 * 60 + 30, '101h'],
  [1001 * 60, '1k h'],
  [1500 * 60, '2k h'],
])('%s minutes are "%s"', (minutes, text) => {
  expect(formatHHMMfromMins(minutes)).toBe(text);
});

test.each([
  [0, ''],
  [90 * MINUTE, '1 hour 30 minutes'],
  [7 * DAY, '7 days'],
  [30 * DAY, '30 days'],
  [31 * DAY, '1 month'],
])('a duration of %s ms in words: "%s"', (milliseconds, text) => {
  expect(formatDuration(milliseconds)).toBe(text);
});

test('a recording has minutes without hours, and a countdown has four parts', () => {
  expect([5000, 150_000, 75 * MINUTE].map(formatMMSSFromMillis)).toEqual(['0:05', '2:30', '75:00']);
  const end = new Date(2 * DAY + 23 * HOUR + 59 * MINUTE + 1999);
  expect(getDurationTimeComponents(new Date(0), end)).toEqual({
    days: 2,
    hours: 23,
    minutes: 59,
    seconds: 1,
  });
});
