import { getRelation } from '../access/relations';
import { countDays, readPracticeLog } from '../progress/practiceLog';
import type { StoredUser } from '../records';
import type { Services } from '../Services';
import type { FunctionHandlers } from './FunctionRegistry';

/**
 * The fields that lists show of a person. The reply must not contain others, since the app merges it over the
 * lists' rows.
 */
const SHOWN_FIELDS = [
  'name',
  'username',
  'avatarUrl',
  'bio',
  'instrument',
  'studioMedia',
  'level',
  'createdAt',
  'isTeacher',
  'isFellow',
  'isOptOutLeague',
  'xpCount',
  'rank',
  'rankMax',
  'streakCount',
  'goalCount',
  'location',
  'colorId',
  'timeZone',
  'defaultTimeZone',
  'userTimeOffset',
] as const;

export function userFunctions(services: Services): FunctionHandlers {
  const { store, clock } = services;
  const getUser = (me: string, userId: string): object | null => {
    const user = store.get<StoredUser>(`users/${userId}`);
    if (!user || user.isDeleted) return null;
    const stored: Record<string, unknown> = { ...user };
    const { thisWeek } = readPracticeLog(store, clock.now(), userId, 'user_studios_played');
    return {
      ...Object.fromEntries(
        SHOWN_FIELDS.filter((field) => field in stored).map((field) => [field, stored[field]]),
      ),
      ...(user.studioMedia?.[0] && { instrument: user.studioMedia[0] }),
      weekCount: countDays(thisWeek),
      ...getRelation(store, me, userId),
    };
  };
  return {
    'http-getUsers': ({ userIds }, uid) => ({
      users: Object.fromEntries([...new Set(userIds)].map((userId) => [userId, getUser(uid, userId)])),
    }),
  };
}
