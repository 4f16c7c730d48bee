import type { FollowStats } from '@/data/users/contract/PublicUser';
import { getUserData } from './getUserData';

/** How the signed-in user and another one stand to each other. */
export async function getFollowStats(userId: string): Promise<FollowStats> {
  const user = (await getUserData([userId]))[userId];
  const isBlocked = user?.isBlocked ?? false;
  if (user && 'isRedacted' in user) return { isRedacted: user.isRedacted ?? false, isBlocked };
  return {
    isFollowing: user?.isFollowing ?? false,
    isFollower: user?.isFollower ?? false,
    isBlocked,
    isAlert: user?.isAlert ?? false,
  };
}
