import { act, fireEvent, screen } from '@testing-library/react-native';
import { services } from '@/base/services';
import { PreferencesScreen } from '@/features/settings/preferences/PreferencesScreen';
import { DayReminderToggle } from '@/features/settings/public/DayReminderToggle';
import { getReminderDay, moveReminderDays } from '@/features/settings/public/reminderDay';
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

test("the picker stores what it shows, and every change with the time zone's offset", async () => {
  const time = new Date(2026, 2, 4, 18);
  const reminderDays = moveReminderDays([1, null, 3, null, 5, null, null], time);
  const { store } = renderApp(
    <DayReminderToggle />,
    {},
    { reminderTime: time, reminderDays },
    { 'users/me': {} },
  );
  await settle();
  const timezoneOffset = time.getTimezoneOffset();
  expect(store.get('users/me')).toEqual({
    timezoneOffset,
    reminderTime: time,
    reminderDays,
  });
  fireEvent.press(screen.getByRole('switch', { name: 'Monday' }));
  await settle();
  fireEvent.press(screen.getByRole('switch', { name: 'Sunday' }));
  await settle();
  const changed = [null, ...reminderDays.slice(1, 6), getReminderDay(6, time)];
  expect(store.get('users/me')?.reminderDays).toEqual(changed);
});

test('after a flight, the reminder shows and keeps the hour that was chosen', async () => {
  const { store } = renderApp(
    <DayReminderToggle />,
    {},
    { reminderTime: new Date(Date.UTC(2026, 2, 1, 9, 30)), timezoneOffset: -540, reminderDays: [0, null] },
    { 'users/me': {} },
  );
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
