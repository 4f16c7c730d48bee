import { useQueryClient } from '@tanstack/react-query';
import { generateInitialData } from '@/data/cache/cacheUpdates';
import type { FirestoreQueryResult } from '@/data/cache/FirestoreQueryResult';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useFirestoreQuery } from '@/data/cache/useFirestoreQuery';
import type { VirelQueryOptions } from '@/data/cache/useVirelQuery';
import type { GroupRecord } from '@/data/groups/contract/GroupRecord';
import { groupConverter } from '@/data/groups/contract/groupConverter';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { documentPath } from '@/platform/database/documentPath';
import { getGroupKey, MY_GROUPS_KEY } from './groupKeys';

/** `author` is the founder. */
export type GroupWithAuthor = GroupRecord & { author?: PublicUser };

/** A group; one of the user's own groups shows at once as their list has it. */
export function useGroupQuery({
  args: { groupId },
  options,
}: QueryInput<{ groupId: string }, VirelQueryOptions<FirestoreQueryResult<GroupWithAuthor>>>) {
  const queryClient = useQueryClient();
  return useFirestoreQuery<GroupWithAuthor>(getGroupKey(groupId), () => documentPath('groups', groupId), {
    initialData: () =>
      generateInitialData<GroupWithAuthor>({
        queryClient,
        paginatedDataQueryKey: MY_GROUPS_KEY,
        isMatch: ({ id }) => id === groupId,
      }),
    ...(groupId === '' && { enabled: false }),
    ...options,
    converter: groupConverter,
  });
}
