import { useEffect, useState } from 'react';
import { useRewardsQuery } from '@/data/shop/rewards';
import { NewRewardSheet } from './NewRewardSheet';

/** Shows pending rewards one by one. The daily gift is claimed on the Live tab instead. */
export function CampaignRewardSheet() {
  const { data, dataUpdatedAt } = useRewardsQuery();
  const [failed, setFailed] = useState<readonly string[]>([]);
  const reward = data?.rewards.find(
    ({ source, rewardId }) => source !== 'daily' && rewardId && !failed.includes(rewardId),
  );
  // A claim without an answer may have arrived, so it is repeated, but only after the other rewards.
  // biome-ignore lint/correctness/useExhaustiveDependencies: not right after a failure, but when the list is read again
  useEffect(() => {
    if (!reward) setFailed([]);
  }, [dataUpdatedAt]);

  const rewardId = reward?.rewardId;
  if (!reward || !rewardId) return null;
  return <NewRewardSheet {...reward} onFailed={() => setFailed((ids) => [...ids, rewardId])} />;
}
