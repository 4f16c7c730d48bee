import { cacheForSession } from '@/data/cache/cachePolicies';
import type { QueryInput } from '@/data/cache/QueryInput';
import { getStudioRewardsKey } from '@/data/cache/studioKeys';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { getStudioDemoRewards } from '@/data/functions/getStudioDemoRewards';
import { getStudioRewards } from '@/data/functions/getStudioRewards';
import type { StudioEndStats } from '@/data/records/StudioEndStats';
import { STUDIO_DEMO_ID } from '@/data/vocabulary/onboarding';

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
