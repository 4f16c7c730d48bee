import { act, fireEvent, screen } from '@testing-library/react-native';
import { services } from '@/base/services';
import { PreferencesScreen } from '@/features/settings/preferences/PreferencesScreen';
import { DayReminderToggle } from '@/features/settings/public/DayReminderToggle';
import { getReminderDay, moveReminderDays } from '@/features/settings/public/reminderDay';
import { ServiceError } from '@/platform/ServiceError';
import { renderApp, settle } from '../../app/support/renderApp';

beforeEach(() => void jest.useFakeTimers({ now: new Date(2026, 2, 4, 12) }));
afterEach(() => void jest.useRealTimers());

test('the days of a reminder follow its time across the border of UTC days', () => {
  const ahead = -new Date().getTimezoneOffset();
  const early = new Date(2026, 2, 4, 0, 15);
  const late = new Date(2026, 2, 4, 23, 45);
  const monday = ahead > 15 ? 0 : 1;
  expect(getReminderDay(0, early)).toBe(monday);
  expect(getReminderDay(6, late)).toBe(ahead < -15 ? 1 : 0);
  expect(moveReminderDays([1, null], early)).toEqual([monday, null]);
});

const createdAt = new Date(2026, 0, 1);

test('the picker stores the standard reminder that it shows, and every change', async () => {
  const time = new Date(2026, 2, 4, 18);
  const reminderDays = moveReminderDays([1, null, 3, null, 5, null, null], time);
  const { store } = renderApp(<DayReminderToggle />, {}, {}, { 'users/me': { createdAt } });
  await settle();
  const timezoneOffset = time.getTimezoneOffset();
  expect(store.get('users/me')).toEqual({ createdAt, timezoneOffset, reminderTime: time, reminderDays });
  fireEvent.press(screen.getByRole('switch', { name: 'Monday' }));
  await settle();
  fireEvent.press(screen.getByRole('switch', { name: 'Sunday' }));
  await settle();
  const changed = [null, ...reminderDays.slice(1, 6), getReminderDay(6, time)];
  expect(store.get('users/me')?.reminderDays).toEqual(changed);
});

test('a tap leaves everything else as another phone has stored it', async () => {
  const reminderTime = new Date(2026, 2, 2, 7, 30);
  const daysOf = (days: (number | null)[]) => moveReminderDays(days, reminderTime);
  const stored = {
    createdAt,
    reminderTime,
    timezoneOffset: reminderTime.getTimezoneOffset(),
    reminderDays: daysOf([null, 2, null, null, null, 6, null]),
  };
  const known = {
    reminderTime: new Date(2026, 2, 1, 18),
    reminderDays: daysOf([1, null, 3, null, 5, null, null]),
  };
  const { store, cachedMe } = renderApp(<DayReminderToggle />, {}, known, { 'users/me': stored });
  const write = jest.spyOn(store, 'update');
  await settle();
  expect(write).not.toHaveBeenCalled();
  expect(cachedMe()).toMatchObject({ reminderTime, reminderDays: stored.reminderDays });

  fireEvent.press(screen.getByRole('switch', { name: 'Sunday' }));
  await settle();
  expect(write.mock.calls).toEqual([
    ['users/me', { reminderDays: daysOf([null, 2, null, null, null, 6, 0]) }],
  ]);
});

describe('of two quick taps', () => {
  const reminderTime = new Date(2026, 2, 2, 18);
  const daysOf = (days: (number | null)[]) => moveReminderDays(days, reminderTime);
  const stored = {
    createdAt,
    reminderTime,
    timezoneOffset: reminderTime.getTimezoneOffset(),
    reminderDays: daysOf([1, null, 3, null, 5, null, null]),
  };
  /** Each write waits for `answer`. */
  const tapTwice = async (answer: () => Promise<unknown> | undefined) => {
    const { cachedMe } = renderApp(<DayReminderToggle />, {}, stored, { 'users/me': stored });
    await settle();
    const { database } = services();
    const { transaction } = database;
    database.transaction = async (run) => {
      await answer();
      return transaction(run);
    };
    for (const name of ['Monday', 'Tuesday']) fireEvent.press(screen.getByRole('switch', { name }));
    return () => cachedMe()?.reminderDays;
  };
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

  test("neither still shows if they couldn't be stored", async () => {
    const getShown = await tapTwice(() => Promise.reject(new ServiceError('unavailable', 'No network')));
    expect(getShown()).not.toEqual(stored.reminderDays);
    await pass(120_000);
    expect(getShown()).toEqual(stored.reminderDays);
  });

  test('the second shows while it is being stored, even if the first was refused', async () => {
    const answers = [
      () => Promise.reject(new ServiceError('permission-denied', 'No')),
      () => new Promise((resolve) => setTimeout(resolve, 5000)),
    ];
    const getShown = await tapTwice(() => answers.shift()?.());
    await pass(1000);
    expect(getShown()).toEqual(daysOf([1, 2, 3, null, 5, null, null]));
    await pass(10_000);
    expect(getShown()).toEqual(daysOf([1, 2, 3, null, 5, null, null]));
  });
});

test('after a flight, the reminder shows and keeps the hour that was chosen', async () => {
  const chosen = {
    reminderTime: new Date(Date.UTC(2026, 2, 1, 9, 30)),
    timezoneOffset: -540,
    reminderDays: [0, null],
  };
  const { store } = renderApp(<DayReminderToggle />, {}, chosen, { 'users/me': { createdAt, ...chosen } });
  await settle();
  expect(screen.getByRole('button', { name: 'Reminder time, 6:30 pm' })).toBeVisible();
  const reminderTime = store.get('users/me')?.reminderTime as Date;
  expect([reminderTime.getHours(), reminderTime.getMinutes()]).toEqual([18, 30]);
  expect(store.get('users/me')?.reminderDays).toEqual([getReminderDay(0, reminderTime), null]);
});

test("a switch is rolled back if its change can't be stored", async () => {
  renderApp(<PreferencesScreen />, {}, { isPushEnabled: true }, { 'users/me': {} });
  const reminder = () => screen.getByRole('switch', { name: 'Practice reminder' });
  const { database } = services();
  const transaction = database.transaction.bind(database);
  database.transaction = () => Promise.reject(new Error('refused'));
  fireEvent.press(reminder());
  expect(reminder()).toBeChecked();
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(reminder()).not.toBeChecked();

  database.transaction = transaction;
  fireEvent.press(reminder());
  await settle();
  expect(reminder()).toBeChecked();
  expect(
    screen.getByRole('button', { name: /^Reminder time, 6:00 pm, Monday, Wednesday, Friday/ }),
  ).toBeVisible();
});
