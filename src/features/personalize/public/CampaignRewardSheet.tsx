import { useState } from 'react';
import { useRewardsQuery } from '@/data/shop/rewards';
import { NewRewardSheet } from './NewRewardSheet';

/** Hands over the waiting rewards one by one; the daily gift is fetched on the Live tab. */
export function CampaignRewardSheet() {
  const { data } = useRewardsQuery();
  const [failed, setFailed] = useState<readonly string[]>([]);
  const reward = data?.rewards.find(
    ({ source, rewardId }) => source !== 'daily' && rewardId && !failed.includes(rewardId),
  );
  const rewardId = reward?.rewardId;
  if (!reward || !rewardId) return null;
  return <NewRewardSheet {...reward} onFailed={() => setFailed((ids) => [...ids, rewardId])} />;
}
