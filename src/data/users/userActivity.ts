import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { DB_USERS } from '@/base/collections';
import { getQueryKey, type QueryKey } from '@/data/cache/getQueryKey';
import {
  type FirestoreInfiniteQueryOptions,
  toRows,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import type { QueryInput } from '@/data/cache/useVirelQuery';
import { LIMIT } from '@/data/contract/LIMIT';
import { fillReactions } from '@/data/studios/studioReactions';
import { type UserActivity, userActivityConverter } from '@/data/users/contract/UserActivity';
import { DAY } from '@/format/durations';
import { isDefined } from '@/format/values';
import { documentPath } from '@/platform/database/documentPath';
import { lookUpUsers } from './usersById';

export const getUserActivitiesKey = (userId: string): QueryKey =>
  getQueryKey(['users', 'activities'], { userId, activityFilter: 'studio' });

/** Fetches the people whom activities name. Their rows can't be shown without them. */
export const lookUpActors = (
  queryClient: QueryClient,
  activities: readonly Partial<Pick<UserActivity, 'userId' | 'metadata'>>[],
) =>
  lookUpUsers(
    queryClient,
    activities.flatMap(({ userId, metadata }) => [userId, metadata?.studioAuthorId]).filter(isDefined),
  );

/**
 * What the people whom a user follows have done in the last seven days, newest first. Leaves out those who are
 * gone, and those who have blocked the user or whom the user has blocked.
 */
export const useUserActivityQuery = ({
  args: { userId },
  options,
}: QueryInput<{ userId: string }, FirestoreInfiniteQueryOptions<UserActivity>>) => {
  const queryClient = useQueryClient();
  return useFirestoreInfiniteQuery<UserActivity>(
    getUserActivitiesKey(userId),
    () => ({
      collection: documentPath(DB_USERS, userId, 'user_activity_notifications'),
      where: [['timeCreated', '>', new Date(Date.now() - 7 * DAY)]],
      orderBy: [['timeCreated', 'desc']],
      limit: LIMIT.M,
    }),
    (documents) => {
      const activities = toRows(userActivityConverter)(documents);
      const readVisible = async () => {
        const users = await lookUpActors(queryClient, activities);
        return activities.filter(({ userId }) => {
          const actor = users[userId];
          return actor && !actor.isBlocked && !actor.isRedacted;
        });
      };
      return fillReactions(activities, readVisible());
    },
    options,
  );
};
