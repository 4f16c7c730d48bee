import { fiveMinuteCache } from '@/data/cache/cachePolicies';
import { getGroupListKey } from '@/data/cache/groupKeys';
import type { QueryInput } from '@/data/cache/QueryInput';
import {
  type FirestoreInfiniteQueryOptions,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import type { GroupRecord } from '@/data/records/GroupRecord';
import { groupConverter } from '@/data/records/groupConverter';
import type { PublicUser } from '@/data/records/PublicUser';
import { LIMIT } from '@/data/vocabulary/LIMIT';

export type PublicGroup = GroupRecord & { groupId: string; author: PublicUser };

/** The public groups, the newest first. */
export const useGroupsPublicInfiniteQuery = ({
  args: { userId, limit },
  options,
}: QueryInput<{ userId: string; limit?: number }, FirestoreInfiniteQueryOptions<PublicGroup>>) =>
  useFirestoreInfiniteQuery<PublicGroup>(
    getGroupListKey(userId, limit),
    () => ({
      collection: 'groups',
      where: [['isPublic', '==', true]],
      orderBy: [['timeCreated', 'desc']],
      limit: limit ?? LIMIT.M,
    }),
    {
      ...fiveMinuteCache,
      ...options,
      converter: ({ data, id }) => ({ ...groupConverter(data, id), groupId: id }),
    },
  );
