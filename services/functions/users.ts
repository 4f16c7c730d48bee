import type { FollowStats } from '@/data/users/contract/PublicUser';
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

export function getRelation({ store }: Pick<Services, 'store'>, me: string, other: string): FollowStats {
  const following = store.get(`users/${me}/following/${other}`);
  return {
    isFollowing: following !== undefined,
    isFollower: store.get(`users/${other}/following/${me}`) !== undefined,
    isBlocked: store.get(`users/${me}/blocked/${other}`) !== undefined,
    isAlert: following?.isAlert === true,
    ...(store.get(`users/${other}/blocked/${me}`) && { isRedacted: true }),
  };
}

/** Deleted accounts are left out of all lists. */
export function isMember({ store }: Pick<Services, 'store'>, uid: string): boolean {
  const user = store.get<StoredUser>(`users/${uid}`);
  return user !== undefined && !user.isDeleted;
}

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
      ...getRelation(services, me, userId),
    };
  };
  return {
    'http-getUsers': ({ userIds }, uid) => ({
      users: Object.fromEntries(userIds.map((userId) => [userId, getUser(uid, userId)])),
    }),
  };
}
