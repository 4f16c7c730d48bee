import { makeApiCall } from '@/data/calls/makeApiCall';
import { whenSet } from '@/data/calls/whenSet';

export const postClaimReward = ({ source, rewardId }: { source: string; rewardId?: string }) =>
  makeApiCall('http-postClaimReward', { source, ...whenSet({ rewardId }) }, 'Unable to load reward claim');
