import { useState } from 'react';
import { useRewardsQuery } from '@/data/shop/rewards';
import { NewRewardSheet } from './NewRewardSheet';

/** Shows pending rewards one by one. The daily gift is claimed on the Live tab instead. */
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
