import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useMemo } from 'react';
import { useRewardsQuery } from '@/data/shop/rewards';
import { useMe } from '@/data/users/MeContext';
import { useIncomingLinks } from './incomingLinks';
import { rewardClaims } from './rewardClaims';

/** Adds the reward of a claim link to the user's rewards, once these have loaded. */
export function useRewardClaimDeepLinking(): void {
  const queryClient = useQueryClient();
  const { uid } = useMe().me;
  const claims = useMemo(() => rewardClaims(queryClient, uid), [queryClient, uid]);
  // Only observes the rewards: the screens that show them fetch them.
  const { data: rewards } = useRewardsQuery({ options: { enabled: false } });
  useEffect(() => {
    if (rewards) void claims.check();
  }, [rewards, claims]);
  useIncomingLinks(claims.check);
}
