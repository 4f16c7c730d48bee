import { callFunction } from '@/data/calls/callFunction';
import { whenSet } from '@/data/calls/whenSet';
import type { ChallengeLeaderboardRow } from '@/data/challenges/contract/ChallengeRecord';
import { LIMIT } from '@/data/contract/LIMIT';
import type { ServerCursor } from '@/data/contract/replies';

/** Here the fraction stays: it decides between two who are close. */
const toExactXp = (tenths = 0) => tenths * 10;

/** A page of one board: an instrument's, or "listening". */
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
