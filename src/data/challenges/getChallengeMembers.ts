import { callFunction } from '@/data/calls/callFunction';
import { whenSet } from '@/data/calls/whenSet';
import type { ChallengeMemberRow } from '@/data/challenges/contract/ChallengeRecord';
import { LIMIT } from '@/data/contract/LIMIT';
import type { ServerCursor } from '@/data/contract/replies';

/** A page of the members who count on one board. */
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
