import { getChallengeKey } from '@/data/cache/challengeKeys';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { getChallenge } from '@/data/functions/getChallenge';
import type { ChallengeRecord } from '@/data/records/ChallengeRecord';

/** A challenge, or without an id the current one, with the signed-in user's part in it. */
export const useChallengeQuery = (challengeId?: string, options?: VirelQueryOptions<ChallengeRecord>) =>
  useVirelQuery(getChallengeKey(challengeId), () => getChallenge(challengeId), {
    meta: { isSaved: true },
    ...options,
  });
