import type { ListenedStudioRecord, PlayedStudioRecord } from '@/data/progress/contract/practiceLog';
import {
  type CalendarMarked,
  formatYAxis,
  getDaysOfWeek,
  getHoursOfWeek,
  getMonths,
  getToday,
  getWeeksOfMonth,
} from '@/features/progress/log/practiceDays';
import { getPlayedTexts, getTimeTexts, getVisitedTexts } from '@/features/progress/log/studioTexts';

const HOUR = 3_600_000;

test("today is the day in the time zone of the log's owner", () => {
  const now = Date.parse('2024-03-03T23:30:00Z');
  const owners = [
    { timeZone: 'Asia/Tokyo' },
    { timeZone: 'America/New_York' },
    { timeZone: null, userTimeOffset: -8 * HOUR },
    { timeZone: '' },
  ];
  expect(owners.map((owner) => getToday(owner, now))).toEqual([
    '2024-03-04',
    '2024-03-03',
    '2024-03-04',
    '2024-03-03',
  ]);
});

test('weeks begin on Monday, across months and years', () => {
  expect(getDaysOfWeek('2024-06-02')).toEqual(getDaysOfWeek('2024-05-27'));
  expect(getDaysOfWeek('2025-01-01').join(' ')).toBe(
    '2024-12-30 2024-12-31 2025-01-01 2025-01-02 2025-01-03 2025-01-04 2025-01-05',
  );
  expect(getMonths('2024-02-29', 4)).toEqual(['2024-02', '2024-01', '2023-12', '2023-11']);
  const [first, ...later] = getWeeksOfMonth('2024-09');
  expect(first).toEqual([...Array(6).fill(undefined), '2024-09-01']);
  expect(later).toHaveLength(5);
  expect(later.at(-1)?.[0]).toBe('2024-09-30');
  expect(getWeeksOfMonth('2021-02')).toHaveLength(4);
});

test('the bars show the stored minutes of this week on a scale of minutes or hours', () => {
  const played = (...minutes: number[]) => ({
    studios: minutes.map((totalMinutes) => ({ totalMinutes }) as PlayedStudioRecord),
  });
  const log: CalendarMarked = {
    '2024-06-02': played(500),
    '2024-06-04': played(30, 45),
    '2024-06-06': played(90),
  };
  expect(getHoursOfWeek(log, '2024-06-05')).toEqual([0, 1.25, 0, 1.5, 0, 0, 0]);
  expect([0, 0.75, 1.5, 2, 3].map(formatYAxis)).toEqual(['0m', '45m', '90m', '2.0h', '3.0h']);
});

const studio: PlayedStudioRecord = {
  id: 's1',
  bio: 'Scales',
  timeCreated: new Date(0),
  timeZone: '',
  goalCount: 3,
  totalMinutes: 75,
  isPrivate: false,
  isSession: false,
  sessionAuthorName: '',
  tag: 'violin',
  authorId: 'me',
  isStreakSaver: false,
  xpCount: 0,
  isPerformance: false,
  recordingCount: 0,
};

test.each([
  [{}, 'Studio | Scales | 1h 15m', '1h 15m | Scales | Studio'],
  [{ recordingCount: 2 }, 'Studio | Scales | 1h 15m • 2 recordings', '1h 15m | Scales | Studio'],
  [
    { isPrivate: true, isPerformance: true },
    'Performance | Scales | 1h 15m',
    '1h 15m | Scales | Performance',
  ],
  [
    { isSession: true, sessionAuthorName: 'Bo' },
    'Studio class | Hosted by Bo | Scales | 30 min',
    "30m | Scales | Bo's studio class",
  ],
  [
    { isSession: true, sessionAuthorName: 'Ann' },
    'Studio class | Hosted by You | Scales | 30 min',
    '30m | Scales | Studio class',
  ],
])('the texts of a studio with %j', (fields, inLog, inTimes) => {
  const show = (texts: object) => Object.values(texts).filter(Boolean).join(' | ');
  expect(show(getPlayedTexts({ ...studio, ...fields }, 'Ann'))).toBe(inLog);
  expect(show(getTimeTexts({ ...studio, ...fields }, 'Ann'))).toBe(inTimes);
});

test('a visit names the player, unless they are hidden', () => {
  const visit = { totalMinutes: 40, isSession: false } as ListenedStudioRecord;
  const author = { uid: 'bo', name: 'Bo' };
  expect(getVisitedTexts({ ...visit, author })).toEqual({ title: 'Bo', body: 'Joined for 40m' });
  expect(getVisitedTexts({ ...visit, author: { ...author, isRedacted: true } }).title).toBe('█████');
});
