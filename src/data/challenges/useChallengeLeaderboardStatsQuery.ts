import { skipToken, useQuery } from '@tanstack/react-query';
import { getLeaderboardStatsKey } from './challengeKeys';

export interface LeaderboardStats {
  /** Of the whole board. */
  leaderboardXp: number;
  /** The signed-in user's place, from 1. */
  ranking?: number;
}

/** The figures of a board, as its leaderboard last brought them. */
export const useChallengeLeaderboardStatsQuery = (challengeId: string | undefined, leaderboardType: string) =>
  useQuery<LeaderboardStats>({
    queryKey: getLeaderboardStatsKey(challengeId, leaderboardType),
    queryFn: skipToken,
    initialData: { leaderboardXp: 0 },
  });
