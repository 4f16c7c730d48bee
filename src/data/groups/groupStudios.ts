import type { QueryClient } from '@tanstack/react-query';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { type ApiInfiniteQueryOptions, useApiInfiniteQuery } from '@/data/cache/useApiInfiniteQuery';
import type { QueryInput } from '@/data/cache/useVirelQuery';
import { makeApiCall, whenSet } from '@/data/calls/makeApiCall';
import type { ServerCursor } from '@/data/contract/replies';
import type { LiveNowStudio } from '@/data/studios/contract/LiveNowStudio';

const getGroupStudiosKey = (groupId: string) => getQueryKey(['groups', 'studios'], { groupId });

export async function getLiveNowGroups(groupId: string, cursor?: ServerCursor) {
  const { categories } = await makeApiCall(
    'http-getLiveNow',
    { categories: [{ category: 'group', groupId, ...whenSet({ cursor }) }] },
    'Unable to load live now',
  );
  return categories.group ?? { studios: [] };
}

/** The live studios of a group's members. */
export const useGroupsLiveNow = ({
  args: { groupId },
  options,
}: QueryInput<{ groupId: string }, ApiInfiniteQueryOptions<LiveNowStudio>>) =>
  useApiInfiniteQuery<LiveNowStudio>(
    getGroupStudiosKey(groupId),
    (cursor) => getLiveNowGroups(groupId, cursor),
    options,
  );

export const invalidateGroupStudios = (queryClient: QueryClient, groupId: string): void =>
  void queryClient.invalidateQueries({ queryKey: getGroupStudiosKey(groupId) });
