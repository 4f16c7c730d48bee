import { getQueryKey, type QueryKey } from './getQueryKey';

export const getUserActivitiesKey = (userId: string): QueryKey =>
  getQueryKey(['users', 'activities'], { userId, activityFilter: 'studio' });
