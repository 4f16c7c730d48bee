import { cacheForSession } from '@/data/cache/cachePolicies';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import type { StudioEndStats } from '@/data/studios/contract/StudioEndStats';
import { STUDIO_DEMO_ID } from '@/data/users/contract/onboarding';
import { getStudioDemoRewards } from './getStudioDemoRewards';
import { getStudioRewards } from './getStudioRewards';
import { getStudioRewardsKey } from './studioKeys';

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
