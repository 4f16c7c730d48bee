import type { ChallengeLeaderboardRow } from './ChallengeRecord';
import { ChallengeVersion } from './challenges';

/** The first version counts minutes, all later ones count XP. */
export const isProgressMinutes = (version?: ChallengeVersion): boolean =>
  version === ChallengeVersion.SingleLeaderboardMinutes;

/** Whether each instrument has a leaderboard of its own, as has listening. */
export const isMultipleRanking = (version?: ChallengeVersion): boolean =>
  version !== ChallengeVersion.SingleLeaderboardMinutes && version !== ChallengeVersion.SingleLeaderboardXp;

/** The figures that a row of the leaderboard shows. */
export function calculateChallengeProgress(
  {
    progressMinutes = 0,
    progressXp,
    progressXpByInstrument,
  }: Pick<ChallengeLeaderboardRow, 'progressMinutes' | 'progressXp' | 'progressXpByInstrument'>,
  leaderboardType: string,
  version?: ChallengeVersion,
): { progressMins: number; progressXp?: number } {
  if (isProgressMinutes(version)) return { progressMins: progressMinutes, progressXp: 0 };
  if (version === ChallengeVersion.LeaderboardsXpMultiple) {
    return { progressMins: 0, progressXp: progressXpByInstrument?.[leaderboardType] };
  }
  return { progressMins: 0, progressXp };
}
