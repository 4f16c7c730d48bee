import type { DocumentData } from '@/platform/database/Database';
import { showDocument } from '../database/rights';
import type { Services } from '../Services';
import type { FunctionHandlers } from './FunctionRegistry';

/** Public records with what binds the caller and them. */
export function userFunctions({ store }: Services): FunctionHandlers {
  const getUser = (uid: string, userId: string): DocumentData | null => {
    const path = `users/${userId}`;
    const user = showDocument(uid, path, store.get(path));
    if (!user) return null;
    const following = store.get(`users/${uid}/following/${userId}`);
    return {
      ...user,
      isFollowing: following !== undefined,
      isFollower: store.get(`users/${userId}/following/${uid}`) !== undefined,
      isBlocked: store.get(`users/${uid}/blocked/${userId}`) !== undefined,
      isAlert: following?.isAlert === true,
    };
  };
  return {
    'http-getUsers': ({ userIds }: { userIds: string[] }, uid) => ({
      users: Object.fromEntries(userIds.map((userId) => [userId, getUser(uid, userId)])),
    }),
  };
}
