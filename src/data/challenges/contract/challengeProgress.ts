import type { ChallengeLeaderboardRow } from './ChallengeRecord';
import { ChallengeVersion } from './challenges';

/** The first version counts minutes, all later ones XP. */
export const isProgressMinutes = (version?: ChallengeVersion): boolean =>
  version === ChallengeVersion.SingleLeaderboardMinutes;

/** Each instrument, and listening, has a board of its own. */
export const isMultipleRanking = (version?: ChallengeVersion): boolean =>
  version !== ChallengeVersion.SingleLeaderboardMinutes && version !== ChallengeVersion.SingleLeaderboardXp;

/** What a row of a board shows. */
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
