import { useQueryClient } from '@tanstack/react-query';
import { noCache } from '@/data/cache/cachePolicies';
import { useApiInfiniteQuery } from '@/data/cache/useApiInfiniteQuery';
import type { ChallengeLeaderboardRow } from '@/data/challenges/contract/ChallengeRecord';
import { getLeaderboardKey, getLeaderboardStatsKey } from './challengeKeys';
import { getChallengeLeaderboard } from './getChallengeLeaderboard';
import type { LeaderboardStats } from './useChallengeLeaderboardStatsQuery';

/** One board of a challenge. Its first page also brings the figures of the whole board. */
export function useChallengeLeaderboardQuery(challengeId: string | undefined, leaderboardType: string) {
  const queryClient = useQueryClient();
  return useApiInfiniteQuery<ChallengeLeaderboardRow>(
    getLeaderboardKey(challengeId, leaderboardType),
    async (cursor) => {
      const page = await getChallengeLeaderboard(challengeId, leaderboardType, cursor);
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
