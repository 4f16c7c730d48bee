/*
 * Lets callers change their username and freeze a missed day to save their streak. Both handlers
 * run through their checks first and write at the end. A refusal is returned as a value with a
 * text for the user, not thrown, and a request that is already fulfilled succeeds without writing
 * again.
 */
import { DateTime } from 'luxon';
import { Consumable } from '@/data/shop/contract/items';
import { DAY } from '@/format/durations';
import { takeFromInventory } from '../progress/inventory';
import { noteStreak, readPracticeLog, toFreeze } from '../progress/practiceLog';
import type { StoredUser } from '../records';
import type { Services } from '../Services';
import type { FunctionHandlers } from './FunctionRegistry';

const DAYS_BETWEEN_USERNAMES = 14;
const USERNAME = /^[a-z0-9_]{1,15}$/;

const YEARS_TO_FREEZE = 5;

const refuse = (error: string) => ({ success: false, error }) as const;

/** Changes to the caller's own account that need more checks than a plain write. */
export function ownAccountFunctions({ store, clock }: Services): FunctionHandlers {
  return {
    'http-postUpdateUsername': ({ username }, uid) => {
      const me = store.get<StoredUser>(`users/${uid}`);
      if (!USERNAME.test(username)) return refuse('Use 1 to 15 letters, digits or underscores.');
      // Stands before the waiting period, so sending the current name again succeeds and doesn't
      // restart the 14 days.
      if (username === me?.username) return { success: true };
      const sameName = store.find({ collection: 'users', where: [['username', '==', username]] });
      if (sameName.some(({ id }) => id !== uid)) return refuse('This username is already taken.');
      // Without an earlier change this is 0, the start of 1970, so the first change never has to
      // wait.
      const changed = me?.timeUsernameChanged?.getTime() ?? 0;
      if (clock.now() - changed < DAYS_BETWEEN_USERNAMES * DAY) {
        return refuse(`Usernames can only be changed once every ${DAYS_BETWEEN_USERNAMES} days.`);
      }
      store.update(`users/${uid}`, { username, timeUsernameChanged: clock.date() });
      return { success: true };
    },

    /** A frozen day gets an entry in the practice log, so that it counts like a day of practice. */
    'http-postUseStreakSaver': ({ date }, uid) => {
      const { rows, today } = readPracticeLog(store, clock.now(), uid, 'user_studios_played');
      const midnight = DateTime.fromFormat(String(date), 'yyyy-MM-dd', { zone: 'utc' });
      // Days are counted from 1970-01-01 in UTC, where each midnight divides evenly: 2024-03-01
      // becomes 19783.
      const day = midnight.toMillis() / DAY;
      const oldest = DateTime.fromMillis(today * DAY, { zone: 'utc' }).minus({ years: YEARS_TO_FREEZE });
      // An unreadable date gives NaN, for which each comparison is false. Negating the whole
      // condition therefore refuses it, whereas testing for "too late or too early" would let it
      // pass.
      if (!(day <= today && midnight >= oldest)) return refuse('Choose a day of the last five years.');
      const known = rows.find((row) => row.day === day);
      // Sent again after a lost answer.
      if (known?.isStreakSaver) return { success: true };
      if (known) return refuse('This day already counts.');
      // Comes after the other checks because it spends the item, so a refused day costs nothing.
      if (!takeFromInventory(store, uid, Consumable.StreakSaver, 1))
        return refuse('You have no streak freeze.');
      const { path, data } = toFreeze(uid, day, store.get<StoredUser>(`users/${uid}`) ?? {});
      store.set(path, data);
      // Has to follow the write, since it isn't handed the frozen day and can learn of it only
      // from the store.
      noteStreak(store, clock.now(), uid);
      return { success: true };
    },
  };
}
