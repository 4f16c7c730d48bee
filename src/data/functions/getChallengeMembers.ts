/*
 * Fetches one page of a board, at most `LIMIT.L` members, through `callFunction`, which is given
 * no failure text here. The caller hands `nextCursor` back as `cursor` to get the page after it.
 */
import type { ChallengeMemberRow } from '@/data/records/ChallengeRecord';
import { LIMIT } from '@/data/vocabulary/LIMIT';
import { callFunction } from './callFunction';
import type { ServerCursor } from './ServerFunctions';
import { whenSet } from './whenSet';

/** A page of the members who count on one board. */
export async function getChallengeMembers(
  challengeId: string | undefined,
  instrument: string,
  cursor?: ServerCursor,
): Promise<{ data: ChallengeMemberRow[]; nextCursor?: ServerCursor }> {
  // An answer without `members` becomes an empty page, so callers can go through `data` unchecked.
  const { members = [], nextCursor } = await callFunction('http-postChallengeAction', {
    action: 'members',
    challengeId,
    instrument,
    limit: LIMIT.L,
    ...whenSet({ cursor }),
  });
  return { data: members, nextCursor };
}
