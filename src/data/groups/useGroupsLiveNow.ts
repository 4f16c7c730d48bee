import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import { type ApiInfiniteQueryOptions, useApiInfiniteQuery } from '@/data/cache/useApiInfiniteQuery';
import type { LiveNowStudio } from '@/data/studios/contract/LiveNowStudio';
import { getLiveNowGroups } from './getLiveNowGroups';

/** The live studios of a group's members. */
export const useGroupsLiveNow = ({
  args: { groupId },
  options,
}: QueryInput<{ groupId: string }, ApiInfiniteQueryOptions<LiveNowStudio>>) =>
  useApiInfiniteQuery<LiveNowStudio>(
    getQueryKey(['groups', 'studios'], { groupId }),
    (cursor) => getLiveNowGroups(groupId, cursor),
    options,
  );
