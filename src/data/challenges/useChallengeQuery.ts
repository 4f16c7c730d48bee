import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import type { ChallengeRecord } from '@/data/challenges/contract/ChallengeRecord';
import { getChallengeKey } from './challengeKeys';
import { getChallenge } from './getChallenge';

/** A challenge, or without an id the current one, with the signed-in user's part in it. */
export const useChallengeQuery = (challengeId?: string, options?: VirelQueryOptions<ChallengeRecord>) =>
  useVirelQuery(getChallengeKey(challengeId), () => getChallenge(challengeId), {
    meta: { isSaved: true },
    ...options,
  });
