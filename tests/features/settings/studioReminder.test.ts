import { getFirstStudioReminderTime } from '@/features/settings/public/createStudioReminder';

test.each([
  [new Date(2026, 0, 31, 0, 10), new Date(2026, 0, 31, 19)],
  [new Date(2026, 0, 31, 17, 59, 59), new Date(2026, 0, 31, 19)],
  [new Date(2026, 0, 31, 18), new Date(2026, 1, 1, 17)],
  [new Date(2026, 11, 31, 23, 30), new Date(2027, 0, 1, 17)],
])('when scheduled at %s, the reminder comes at %s', (now, time) => {
  expect(getFirstStudioReminderTime(now)).toEqual(time);
});
