import { DEFAULT_REMINDER_HOUR, type ReminderDays } from '@/data/users/contract/reminders';
import { MINUTE } from '@/format/durations';
import { getTimezoneOffset } from '@/format/timeZones';
import type { StoredUser } from '../records';
import type { Services } from '../Services';

/** The app offers reminder times in steps of a quarter of an hour. */
const STEP = 15 * MINUTE;

type Reminded = Partial<StoredUser> & {
  isPracticePing?: boolean;
  reminderDays?: ReminderDays;
  reminderTime?: Date;
};

/** Monday, Wednesday and Friday, for people who have chosen no days. */
const DEFAULT_DAYS = [1, 3, 5];

const quarterOf = (time: Date) => Math.floor((time.getUTCHours() * 60 + time.getUTCMinutes()) / 15);

/** Compares local times, since daylight saving time may have begun or ended after the time was chosen. */
function isDue({ reminderDays, reminderTime, timeZone = 'UTC' }: Reminded, due: Date): boolean {
  const toLocal = (time: Date) =>
    new Date(time.getTime() + (getTimezoneOffset(timeZone, time.getTime()) ?? 0));
  const local = toLocal(due);
  const day = local.getUTCDay();
  if (!reminderDays || !reminderTime) {
    return DEFAULT_DAYS.includes(day) && quarterOf(local) === DEFAULT_REMINDER_HOUR * 4;
  }
  const slot = reminderDays[(day + 6) % 7]; // `reminderDays` begins on Monday
  return typeof slot === 'number' && quarterOf(toLocal(reminderTime)) === quarterOf(local);
}

export function remindOfPractice({ store, jobs, pushes }: Pick<Services, 'store' | 'jobs' | 'pushes'>): void {
  const remind = (due: Date) => {
    for (const { id, data } of store.all('users')) {
      const user = data as Reminded;
      if (!user.isPushEnabled || !user.isPracticePing || !isDue(user, due)) continue;
      pushes.send(id, {
        title: 'Practice reminder',
        body: 'It is time to practice. Open a studio and play in company.',
      });
    }
  };
  jobs.add({ name: 'practice-reminders', every: STEP, missed: 'last', run: remind });
}
