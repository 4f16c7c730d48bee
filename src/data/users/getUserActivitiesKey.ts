import { getQueryKey, type QueryKey } from '@/data/cache/getQueryKey';

export const getUserActivitiesKey = (userId: string): QueryKey =>
  getQueryKey(['users', 'activities'], { userId, activityFilter: 'studio' });
