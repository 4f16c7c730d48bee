import { getQueryKey } from './getQueryKey';

export const getFollowStatsKey = (userId: string | undefined) =>
  getQueryKey(['users', 'followStats'], { userId });
