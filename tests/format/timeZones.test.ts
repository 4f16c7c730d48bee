import { getStudioPlayedSections, getStudioSections } from '@/format/studioWeeks';
import {
  actualDayForUser,
  getIanaTimezone,
  getTimeZoneUsedForStudio,
  getTimezoneFromOffset,
  mondayForUser,
} from '@/format/timeZones';
import { getTimezoneAbbreviation } from '@/format/timezoneAbbreviations';

const at = (text: string) => Date.parse(text);

test('each time zone is stored under one name', () => {
  const names = ['US/Eastern', 'Asia/Kolkata', 'Asia/Calcutta', 'Europe/Paris', ''].map(getIanaTimezone);
  expect(names).toEqual(['America/New_York', 'Asia/Calcutta', 'Asia/Calcutta', 'Europe/Paris', '']);
});

test.each([
  ['US/Eastern', 'EST'],
  ['Asia/Kolkata', 'IST'],
  ['Europe/London', 'GMT'],
  ['America/Denver', /^M[SD]T$/],
  ['', 'Invalid timezone'],
  ['Mars/Olympus', 'Invalid timezone'],
])('the zone "%s" is shown as %s', (zone, abbreviation) => {
  expect(getTimezoneAbbreviation(zone)).toMatch(abbreviation);
});

test('a stored offset means the zone that had it in June', () => {
  const offsets = [14_400_000, 18_000_000, 0, -3_600_000, -19_800_000, 28_800_000, undefined];
  expect(offsets.map(getTimezoneFromOffset)).toEqual([
    'America/New_York',
    'America/Chicago',
    'Africa/Abidjan',
    'Europe/London',
    'Asia/Kolkata',
    null,
    null,
  ]);
});

const newYork = { timeZone: 'America/New_York' };
const kolkata = { timeZone: 'Asia/Calcutta' };

test.each([
  ['the zone of the studio', '2024-03-04T03:30:00Z', kolkata, 'America/New_York', '2024-03-03'],
  ["the owner's zone", '2024-03-04T03:30:00Z', newYork, '', '2024-03-03'],
  ["the owner's zone", '2024-03-03T18:30:00Z', kolkata, '', '2024-03-04'],
  [
    'the default zone before the current one',
    '2024-03-03T18:30:00Z',
    { ...newYork, defaultTimeZone: 'Asia/Calcutta' },
    '',
    '2024-03-04',
  ],
  [
    // This offset was stored in winter. By itself, it would mean Chicago.
    'a known zone before the stored offset',
    '2024-01-10T05:30:00Z',
    { ...newYork, userTimeOffset: 18_000_000 },
    '',
    '2024-01-10',
  ],
  ['the stored offset alone', '2024-01-10T07:30:00Z', { userTimeOffset: 28_800_000 }, '', '2024-01-09'],
  ['UTC if nothing is known', '2024-01-10T23:59:00Z', { timeZone: 'Mars/Olympus' }, null, '2024-01-10'],
])('the day of a studio follows %s', (_rule, instant, owner, studioZone, day) => {
  expect(actualDayForUser(at(instant), owner, studioZone)).toBe(day);
});

test('the zone shown with a studio is the one that its time uses', () => {
  expect(getTimeZoneUsedForStudio(at('2024-01-10T12:00:00Z'), newYork, 'Europe/London')).toBe(
    'Europe/London',
  );
  expect(getTimeZoneUsedForStudio(at('2024-01-10T12:00:00Z'), {})).toBeNull();
});

test('weeks start on Monday at midnight for the user, even across a change of the clocks', () => {
  const monday = (weeks: number, owner: object, now: string) =>
    new Date(mondayForUser(weeks, owner, at(now))).toISOString();
  expect(monday(1, newYork, '2024-06-05T16:00:00Z')).toBe('2024-06-10T04:00:00.000Z');
  expect(monday(0, kolkata, '2024-06-05T16:00:00Z')).toBe('2024-06-02T18:30:00.000Z');
  // Summer time began in New York on 10 March.
  expect(monday(-1, newYork, '2024-03-13T12:00:00Z')).toBe('2024-03-04T05:00:00.000Z');
});

describe('practice log', () => {
  const now = at('2024-06-05T16:00:00Z');
  const studio = (timeCreated: string, more: object = {}) => ({
    timeCreated: new Date(timeCreated),
    timeZone: '',
    totalMinutes: 45,
    goalCount: 3,
    ...more,
  });

  test('the same history has different days and weeks for users in New York and Kolkata', () => {
    const history = [
      studio('2024-06-03T04:30:00Z'),
      studio('2024-06-03T03:30:00Z', { isSession: true }),
      studio('2024-05-14T12:00:00Z', { goalCount: -1 }),
    ];

    const inNewYork = getStudioPlayedSections(history, newYork, now);
    expect(inNewYork.sectionsPlayed).toMatchObject([
      { index: 0, title: 'This week', label: 45, weekCount: 1, isEmpty: false, goalCount: 3 },
      { index: 1, title: 'May 27 - Jun 2', label: 30, weekCount: 1 },
      { index: 2, label: 0, weekCount: 0, isEmpty: true, data: [], goalCount: 0 },
      { index: 3, title: 'May 13 - May 19', goalCount: -1 },
    ]);
    expect(Object.keys(inNewYork.calendarMarked)).toEqual(['2024-06-03', '2024-06-02', '2024-05-14']);

    const inKolkata = getStudioPlayedSections(history, kolkata, now);
    expect(inKolkata.sectionsPlayed[0]).toMatchObject({ label: 75, weekCount: 1, data: history.slice(0, 2) });
    expect(inKolkata.calendarMarked['2024-06-03']).toEqual({ studios: history.slice(0, 2) });
  });

  test('a late Sunday stays in its week after a change of the clocks', () => {
    const sections = getStudioSections(
      [studio('2024-03-04T04:30:00Z')],
      true,
      newYork,
      at('2024-03-13T12:00:00Z'),
    );
    expect(sections.map(({ label }) => label)).toEqual([0, 0, 1]);
  });

  test('studios of next week and empty histories give no sections', () => {
    expect(getStudioSections([studio('2024-06-10T04:00:00Z')], true, newYork, now)).toEqual([]);
    expect(getStudioPlayedSections([], newYork, now)).toEqual({ sectionsPlayed: [], calendarMarked: {} });
  });
});
