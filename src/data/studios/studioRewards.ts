import { cacheForSession } from '@/data/cache/cachePolicies';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { makeApiCall } from '@/data/calls/makeApiCall';
import type { StudioEndStats } from '@/data/studios/contract/StudioEndStats';
import { getStudioRewardsKey } from '@/data/studios/studioKeys';
import { STUDIO_DEMO_ID } from '@/data/users/contract/onboarding';

export const getStudioRewards = (studioId: string) =>
  makeApiCall('http-getEndOfStudioStats', { studioId }, 'Unable to load end stats');

/** The same figures for the demo studio. */
export const getStudioDemoRewards = () =>
  makeApiCall('http-postOnboardingAction', { action: 'studio-demo' }, 'Unable to load end stats');

/** The figures of an ended studio; not final until they say so. */
export const useStudioRewardsQuery = ({
  args: { studioId },
  options,
}: QueryInput<{ studioId: string }, VirelQueryOptions<StudioEndStats>>) =>
  useVirelQuery<StudioEndStats>(
    getStudioRewardsKey(studioId),
    () => (studioId === STUDIO_DEMO_ID ? getStudioDemoRewards() : getStudioRewards(studioId)),
    { ...cacheForSession, ...options },
  );
