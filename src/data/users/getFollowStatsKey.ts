import { getQueryKey } from '@/data/cache/getQueryKey';

export const getFollowStatsKey = (userId: string | undefined) =>
  getQueryKey(['users', 'followStats'], { userId });
