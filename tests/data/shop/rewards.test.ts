import { act } from '@testing-library/react-native';
import type { RewardsList } from '@/data/shop/contract/Reward';
import {
  deleteRewardFromCache,
  insertRewardInCache,
  mergeRewards,
  REWARDS_KEY,
  useClaimReward,
} from '@/data/shop/rewards';
import { ServiceError } from '@/platform/ServiceError';
import { startData } from '../support/startData';

const daily = { source: 'daily' };
const campaign = (rewardId: string) => ({ source: 'campaign', rewardId });

test('a reply only adds rewards to the list', () => {
  const titled = { ...campaign('a'), title: 'as first seen' };
  const reply: RewardsList = {
    rewards: [{ source: 'daily', rewardId: '' }, campaign('a'), campaign('b')],
    dailyRewardAvailableAt: 7,
  };
  expect(mergeRewards(undefined, reply)).toBe(reply);
  expect(mergeRewards({ rewards: [daily, titled], dailyRewardAvailableAt: 1 }, reply)).toEqual({
    rewards: [daily, titled, campaign('b')],
    dailyRewardAvailableAt: 7,
  });
  expect(mergeRewards({ rewards: [daily] }, { rewards: [] }).rewards).toEqual([daily]);
});

test('rewards are added and removed by source and id, once the list has loaded', () => {
  const { queryClient } = startData();
  insertRewardInCache({ queryClient, reward: campaign('a') });
  expect(queryClient.getQueryData(REWARDS_KEY)).toBeUndefined();
  queryClient.setQueryData(REWARDS_KEY, { rewards: [{ source: 'quest', rewardId: 'a' }] });
  insertRewardInCache({ queryClient, reward: campaign('a') });
  deleteRewardFromCache({ queryClient, reward: campaign('a') });
  expect(queryClient.getQueryData(REWARDS_KEY)).toEqual({ rewards: [{ source: 'quest', rewardId: 'a' }] });
});

describe('claiming', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test.each([
    ['refused as claimed elsewhere', 'failed-precondition', 1, [campaign('a')]],
    ['without a network', 'unavailable', 4, [daily, campaign('a')]],
  ])('%s', async (_case, code, attempts, left) => {
    const { call, queryClient, render } = startData();
    jest.spyOn(console, 'log').mockImplementation(() => undefined);
    queryClient.setQueryData(REWARDS_KEY, { rewards: [daily, campaign('a')] });
    call.mockRejectedValue(new ServiceError(code, 'No'));
    const { result } = render(() => useClaimReward(queryClient));
    await act(async () => {
      result.current.mutate(daily);
      await jest.advanceTimersByTimeAsync(10_000);
    });
    expect(result.current.isError).toBe(true);
    expect(call.mock.calls).toEqual(
      Array(attempts).fill(['http-postClaimReward', { source: 'daily', rewardId: 'daily' }]),
    );
    expect(queryClient.getQueryData(REWARDS_KEY)).toEqual({ rewards: left });
  });
});
