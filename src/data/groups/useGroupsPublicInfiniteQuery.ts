import { fiveMinuteCache } from '@/data/cache/cachePolicies';
import type { QueryInput } from '@/data/cache/QueryInput';
import {
  type FirestoreInfiniteQueryOptions,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import { LIMIT } from '@/data/contract/LIMIT';
import type { GroupRecord } from '@/data/groups/contract/GroupRecord';
import { groupConverter } from '@/data/groups/contract/groupConverter';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { getGroupListKey } from './groupKeys';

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
