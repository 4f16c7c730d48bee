import { useApiInfiniteQuery } from '@/data/cache/useApiInfiniteQuery';
import type { ChallengeMemberRow } from '@/data/challenges/contract/ChallengeRecord';
import { getChallengeMembersKey } from './challengeKeys';
import { getChallengeMembers } from './getChallengeMembers';

export const useChallengeMembersQuery = (challengeId: string | undefined, instrument: string) =>
  useApiInfiniteQuery<ChallengeMemberRow>(getChallengeMembersKey(challengeId, instrument), (cursor) =>
    getChallengeMembers(challengeId, instrument, cursor),
  );
