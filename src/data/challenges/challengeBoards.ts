import { type QueryClient, skipToken, useQuery, useQueryClient } from '@tanstack/react-query';
import { noCache } from '@/data/cache/cachePolicies';
import { invalidateKeys } from '@/data/cache/cacheUpdates';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { useApiInfiniteQuery } from '@/data/cache/useApiInfiniteQuery';
import { callFunction, whenSet } from '@/data/calls/makeApiCall';
import type { ChallengeLeaderboardRow } from '@/data/challenges/contract/ChallengeRecord';
import { LIMIT } from '@/data/contract/LIMIT';
import type { ServerCursor } from '@/data/contract/replies';
import { toExactXp } from '@/data/contract/storedValues';
import { lookUpUsers } from '@/data/users/usersById';

const getLeaderboardKey = (challengeId = 'challenge-current', leaderboardType: string) =>
  getQueryKey(['challenges', 'leaderboard'], { challengeId, leaderboardType });

const getLeaderboardStatsKey = (challengeId = 'challenge-current', leaderboardType: string) =>
  getQueryKey(['challenges', 'leaderboardStats'], { challengeId, leaderboardType });

interface LeaderboardStats {
  /** Total of the whole board. */
  leaderboardXp: number;
  /** The signed-in user's place, starting at 1. */
  ranking?: number;
}

/** A page of the leaderboard of an instrument, or of "listening". */
export async function getChallengeLeaderboard(
  challengeId: string | undefined,
  leaderboard: string,
  cursor?: ServerCursor,
): Promise<{ data: ChallengeLeaderboardRow[]; nextCursor?: ServerCursor }> {
  const reply = await callFunction('http-postChallengeAction', {
    action: 'leaderboard',
    challengeId,
    leaderboard,
    limit: LIMIT.L,
    ...whenSet({ cursor }),
  });
  return {
    data: reply.leaderboard.map(({ progressXpByInstrument, ...row }) => ({
      ...row,
      progressXp: toExactXp(row.progressXp),
      ...(progressXpByInstrument && {
        progressXpByInstrument: Object.fromEntries(
          Object.entries(progressXpByInstrument).map(([board, xp]) => [board, toExactXp(xp)]),
        ),
      }),
      instrumentTotalXp: toExactXp(reply.totalXp),
      ranking: reply.ranking,
    })),
    nextCursor: reply.nextCursor,
  };
}

/** The first page also updates the totals of the board in the cache. */
export function useChallengeLeaderboardQuery(challengeId: string | undefined, leaderboardType: string) {
  const queryClient = useQueryClient();
  return useApiInfiniteQuery<ChallengeLeaderboardRow>(
    getLeaderboardKey(challengeId, leaderboardType),
    async (cursor) => {
      const page = await getChallengeLeaderboard(challengeId, leaderboardType, cursor);
      await lookUpUsers(
        queryClient,
        page.data.map(({ authorId }) => authorId),
      );
      const [first] = page.data;
      if (cursor === undefined && first?.instrumentTotalXp) {
        queryClient.setQueryData<LeaderboardStats>(getLeaderboardStatsKey(challengeId, leaderboardType), {
          leaderboardXp: first.instrumentTotalXp,
          ranking: first.ranking,
        });
      }
      return page;
    },
    noCache,
  );
}

export const invalidateChallengeBoards = (queryClient: QueryClient, challengeId: string): void =>
  invalidateKeys(queryClient, [getQueryKey(['challenges', 'leaderboard'], { challengeId })]);

/** The totals that `useChallengeLeaderboardQuery` has put into the cache; this query fetches nothing itself. */
export const useChallengeLeaderboardStatsQuery = (challengeId: string | undefined, leaderboardType: string) =>
  useQuery<LeaderboardStats>({
    queryKey: getLeaderboardStatsKey(challengeId, leaderboardType),
    queryFn: skipToken,
    initialData: { leaderboardXp: 0 },
  });
