import { getQueryKey } from '@/data/cache/getQueryKey';

/** Without an id the server means its current challenge. */
const toArgument = (challengeId: string | undefined) => challengeId ?? 'challenge-current';

export const getChallengeKey = (challengeId: string | undefined) =>
  getQueryKey(['challenges', 'challenge'], { challengeId: toArgument(challengeId) });

/** Without an instrument it names the members of all. */
export const getChallengeMembersKey = (challengeId: string | undefined, instrument?: string) =>
  getQueryKey(['challenges', 'members'], {
    challengeId: toArgument(challengeId),
    ...(instrument !== undefined && { instrument }),
  });

export const getLeaderboardKey = (challengeId: string | undefined, leaderboardType: string) =>
  getQueryKey(['challenges', 'leaderboard'], { challengeId: toArgument(challengeId), leaderboardType });

export const getLeaderboardStatsKey = (challengeId: string | undefined, leaderboardType: string) =>
  getQueryKey(['challenges', 'leaderboardStats'], { challengeId: toArgument(challengeId), leaderboardType });
