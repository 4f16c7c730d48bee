import { getChallengeMembersKey } from '@/data/cache/challengeKeys';
import { useApiInfiniteQuery } from '@/data/cache/useApiInfiniteQuery';
import { getChallengeMembers } from '@/data/functions/getChallengeMembers';
import type { ChallengeMemberRow } from '@/data/records/ChallengeRecord';

export const useChallengeMembersQuery = (challengeId: string | undefined, instrument: string) =>
  useApiInfiniteQuery<ChallengeMemberRow>(getChallengeMembersKey(challengeId, instrument), (cursor) =>
    getChallengeMembers(challengeId, instrument, cursor),
  );
