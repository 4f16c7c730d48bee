/*
 * Claims a reward by its source; `rewardId` may be left out and so goes through `whenSet`.
 */
import { makeApiCall } from './makeApiCall';
import { whenSet } from './whenSet';

export const postClaimReward = ({ source, rewardId }: { source: string; rewardId?: string }) =>
  makeApiCall('http-postClaimReward', { source, ...whenSet({ rewardId }) }, 'Unable to load reward claim');
