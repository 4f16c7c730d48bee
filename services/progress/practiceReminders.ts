import { DEFAULT_REMINDER_HOUR, type ReminderDays, toWallTime } from '@/data/users/contract/reminders';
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
  timezoneOffset?: number;
};

/** Monday, Wednesday and Friday, for people who have chosen no days. */
const DEFAULT_DAYS = [1, 3, 5];

const quarterOf = (time: Date) => Math.floor((time.getUTCHours() * 60 + time.getUTCMinutes()) / 15);

/** The chosen hour holds wherever the user is now, and when daylight saving time has begun or ended since. */
function isDue(user: Reminded, due: Date): boolean {
  const { reminderDays, reminderTime, timeZone = 'UTC' } = user;
  const minutesBehind = (time: Date) => -(getTimezoneOffset(timeZone, time.getTime()) ?? 0) / MINUTE;
  const local = toWallTime(due, minutesBehind(due));
  const day = local.getUTCDay();
  if (!reminderDays || !reminderTime) {
    return DEFAULT_DAYS.includes(day) && quarterOf(local) === DEFAULT_REMINDER_HOUR * 4;
  }
  const slot = reminderDays[(day + 6) % 7]; // `reminderDays` begins on Monday
  const chosen = toWallTime(reminderTime, user.timezoneOffset ?? minutesBehind(reminderTime));
  return typeof slot === 'number' && quarterOf(chosen) === quarterOf(local);
}

export function remindOfPractice({ store, jobs, pushes }: Pick<Services, 'store' | 'jobs' | 'pushes'>): void {
  jobs.add({
    name: 'practice-reminders',
    every: STEP,
    missed: 'last',
    run: (due) =>
      jobs.forEach(store.all<Reminded>('users'), ({ id, data: user }) => {
        if (!user.isPushEnabled || !user.isPracticePing || !isDue(user, due)) return;
        pushes.send(id, {
          title: 'Practice reminder',
          body: 'It is time to practice. Open a studio and play in company.',
        });
      }),
  });
}
