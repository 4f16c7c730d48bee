import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { invalidateKeys } from '@/data/cache/cacheUpdates';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { useApiInfiniteQuery } from '@/data/cache/useApiInfiniteQuery';
import { callFunction, whenSet } from '@/data/calls/makeApiCall';
import type { ChallengeMemberRow } from '@/data/challenges/contract/ChallengeRecord';
import { LIMIT } from '@/data/contract/LIMIT';
import type { ServerCursor } from '@/data/contract/replies';
import { lookUpUsers } from '@/data/users/usersById';

/** Without an instrument, the key matches the member lists of all instruments. */
export const getChallengeMembersKey = (challengeId = 'challenge-current', instrument?: string) =>
  getQueryKey(['challenges', 'members'], { challengeId, ...whenSet({ instrument }) });

export async function getChallengeMembers(
  challengeId: string | undefined,
  instrument: string,
  cursor?: ServerCursor,
): Promise<{ data: ChallengeMemberRow[]; nextCursor?: ServerCursor }> {
  const { members = [], nextCursor } = await callFunction('http-postChallengeAction', {
    action: 'members',
    challengeId,
    instrument,
    limit: LIMIT.L,
    ...whenSet({ cursor }),
  });
  return { data: members, nextCursor };
}

export function useChallengeMembersQuery(challengeId: string | undefined, instrument: string) {
  const queryClient = useQueryClient();
  return useApiInfiniteQuery<ChallengeMemberRow>(
    getChallengeMembersKey(challengeId, instrument),
    async (cursor) => {
      const page = await getChallengeMembers(challengeId, instrument, cursor);
      await lookUpUsers(
        queryClient,
        page.data.map(({ authorId }) => authorId),
      );
      return page;
    },
  );
}

export const invalidateChallengeMembers = (
  queryClient: QueryClient,
  challengeId: string | undefined,
  instrument: string,
): void => invalidateKeys(queryClient, [getChallengeMembersKey(challengeId, instrument)]);
