import { Clock } from '../../../services/Clock';
import { DocumentStore } from '../../../services/database/DocumentStore';
import type { Pushes } from '../../../services/mail/Pushes';
import { remindOfPractice } from '../../../services/progress/practiceReminders';
import { RecurringJobs } from '../../../services/RecurringJobs';

const MONDAY = Date.UTC(2026, 2, 2);
const at = (hour: number, minute = 0) => new Date(MONDAY + (hour * 60 + minute) * 60_000);
const isOn = { isPushEnabled: true, isPracticePing: true };
const evening = { reminderTime: new Date(Date.UTC(2025, 0, 1, 18, 15, 42)), reminderDays: [1, null, null] };

test('reminders come at their time on their days, only to users who want them, and not again after a restart', () => {
  const clock = new Clock(() => MONDAY);
  const store = new DocumentStore(clock);
  store.load({
    'users/evening': { ...isOn, ...evening },
    'users/silent': { ...isOn, ...evening, isPushEnabled: false },
    'users/off': { ...isOn, ...evening, isPracticePing: false },
    'users/tuesdays': { ...isOn, ...evening, reminderDays: [null, 2] },
    // Chose 6:15 pm in winter. In New York, summer time has begun since.
    'users/winter': {
      ...isOn,
      timeZone: 'America/New_York',
      reminderTime: new Date(Date.UTC(2026, 0, 5, 23, 15)),
      timezoneOffset: 300,
      reminderDays: [null, null, null, null, null, null, 0],
    },
    // Chose 6:30 pm in Accra, and has flown to Tokyo.
    'users/traveller': {
      ...isOn,
      timeZone: 'Asia/Tokyo',
      reminderTime: new Date(Date.UTC(2026, 0, 5, 18, 30)),
      reminderDays: [null, 2],
      timezoneOffset: 0,
    },
    // An error with one person is reported, and the others get their reminders.
    'users/broken': { ...isOn, ...evening, reminderTime: 'soon' },
    // Hasn't chosen anything yet, so the app shows Monday, 6:00 pm.
    'users/newYorker': { ...isOn, timeZone: 'America/New_York' },
  });
  const sent: string[] = [];
  const pushes = { send: (uid: string) => sent.push(uid) } as unknown as Pushes;
  const errors: string[] = [];
  const log = (text: string) => errors.push(text);
  const start = () => remindOfPractice({ store, pushes, jobs: new RecurringJobs(clock, store, log) });
  const sentBy = (time: Date) => {
    clock.moveTo(time.getTime());
    return sent.splice(0);
  };

  start();
  expect(sentBy(at(18))).toEqual([]);
  expect(sentBy(at(18, 15))).toEqual(['evening']);
  expect(sentBy(at(18, 30))).toEqual([]);
  expect(sentBy(at(23))).toEqual(['newYorker']);
  expect(errors.join()).toContain('broken: TypeError');
  expect(sentBy(at(33, 30))).toEqual(['traveller']);
  expect(sentBy(at(42, 15))).toEqual(['tuesdays']);
  clock.stop();
  start();
  expect(sentBy(at(42, 20))).toEqual([]);
  expect(sentBy(at(6 * 24 + 22, 15))).toEqual(['winter']);
});
