import { execFileSync } from 'node:child_process';
import { isCakeDay, isNewUser } from '@/data/users/contract/joinDay';
import { userDefault, userMeAuthConverter } from '@/data/users/contract/MeRecord';
import { toNewUserDocument } from '@/data/users/contract/onboarding';
import { userConverter } from '@/data/users/contract/UserRecord';

const createdAt = new Date('2023-05-04T10:00:00Z');

const stored = {
  createdAt,
  name: ' Ana Lima ',
  bio: ' Scales first. ',
  instrument: { label: 'Violin' },
  studioMedia: ['keyboard', 'violin'],
  vectorRoom: ['v1', 'room_02', 'bloom', 4],
  xpCount: 12.34,
  rank: 3,
  timeZone: 'US/Eastern',
  defaultTimeZone: 'Asia/Kolkata',
  userTimeOffset: 18_000_000,
  reminderTime: new Date(2024, 2, 5, 7, 30),
  onboardListenerState: 4,
  invitations: 2,
};

test("the signed-in user's record and the public one are read from the same document", () => {
  expect(userMeAuthConverter(stored, 'ana')).toMatchObject({
    uid: 'ana',
    name: 'Ana Lima',
    studioMedia: ['music'],
    vectorAvatar: expect.arrayContaining(['music', 'outfit_urbanite']),
    avatarConfiguration: { outfitTop: 'outfit_urbanite', accessory: '' },
    vectorRoom: ['v1', 'room_02', 'aurora', '4'],
    xpCount: 123,
    rank: 3,
    rankMax: 3,
    timeZone: 'America/New_York',
    defaultTimeZone: 'Asia/Calcutta',
    reminderTime: stored.reminderTime,
    invitations: 2,
  });
  expect(userConverter(stored, 'ana')).toMatchObject({
    uid: 'ana',
    name: 'Ana Lima',
    bio: 'Scales first.',
    instrument: 'Violin',
    studioMedia: ['keyboard', 'violin'],
    xpCount: 123,
    rankMax: 3,
    timeZone: 'US/Eastern',
    userTimeOffset: 18_000_000,
    onboardListenerState: 4,
    groupCount: -1,
  });
});

test('a user document needs nothing but its creation date', () => {
  const me = userMeAuthConverter({ createdAt, name: null }, 'new');
  expect(me).toMatchObject({
    name: '',
    studioMedia: ['music'],
    goalCount: -1,
    setPosition: -1,
    rank: 1,
    rankMax: 1,
    invitations: 0,
    timeZone: '',
  });
  expect([me.reminderTime.getHours(), me.reminderTime.getMinutes()]).toEqual([18, 0]);
  expect(userConverter({ createdAt }, 'new')).toMatchObject({ rank: 0, rankMax: 0, studioMedia: [] });

  expect(() => userMeAuthConverter({ name: 'Ana' }, 'ana')).toThrow('createdAt');
  expect(() => userConverter(undefined, 'gone')).toThrow(expect.objectContaining({ code: 'not-found' }));
});

test('reminders fall on Monday, Wednesday and Friday, kept as the UTC weekday of that hour', () => {
  // Runs in a separate process, because the time zone of this one is fixed.
  const script = `
    const { getDefaultReminderDays } = require('./src/data/users/contract/reminders.ts');
    const days = [['UTC', 18], ['Australia/Brisbane', 8], ['America/Los_Angeles', 18]].map(([zone, hour]) => {
      process.env.TZ = zone;
      return getDefaultReminderDays(hour);
    });
    console.log(JSON.stringify(days));`;
  const printed = execFileSync('node_modules/.bin/tsx', ['--eval', script], { encoding: 'utf8' });
  expect(JSON.parse(printed)).toEqual([
    [1, null, 3, null, 5, null, null],
    [0, null, 2, null, 4, null, null],
    [2, null, 4, null, 6, null, null],
  ]);
});

test('a sign-up stores empty answers as they are and gives missing ones a default', () => {
  const answered = toNewUserDocument({ name: ' Ana ', instrument: '', goalCount: 0 });
  expect(answered).toMatchObject({ name: 'Ana', instrument: '', studioMedia: [''], goalCount: 0 });
  expect(userMeAuthConverter({ ...answered, createdAt }, 'ana').studioMedia).toEqual(['music']);
  expect(toNewUserDocument({})).toMatchObject({ instrument: 'music', studioMedia: ['music'], goalCount: 3 });
});

test('new users and anniversaries', () => {
  jest.useFakeTimers({ now: new Date(2024, 4, 4, 12) });
  const daysAgo = (days: number) => ({ createdAt: new Date(Date.now() - days * 86_400_000) });
  expect([isNewUser(daysAgo(6.9)), isNewUser(daysAgo(7)), isNewUser(userDefault)]).toEqual([
    true,
    false,
    false,
  ]);
  expect(isCakeDay({ createdAt: new Date(2023, 4, 4, 23).toISOString() })).toBe(true);
  expect([isCakeDay(daysAgo(0)), isCakeDay(daysAgo(1)), isCakeDay(userDefault)]).toEqual([
    false,
    false,
    false,
  ]);
  jest.useRealTimers();
});
