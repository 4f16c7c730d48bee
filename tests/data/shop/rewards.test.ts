import { act, waitFor } from '@testing-library/react-native';
import { announceUserGone } from '@/base/session/userGone';
import type { Reward, RewardsList } from '@/data/shop/contract/Reward';
import {
  deleteRewardFromCache,
  insertRewardInCache,
  mergeRewards,
  REWARDS_KEY,
  useClaimReward,
  useRewardsQuery,
} from '@/data/shop/rewards';
import { invalidateEndingStudioData } from '@/data/studios/studioEnd';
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

test('a gift that was claimed but not yet seen is still listed after a studio', async () => {
  const { call, queryClient, render } = startData();
  const reward = { title: 'Golden hour', description: '', imageUrl: '', items: [] };
  call.mockImplementation(async (name) =>
    name === 'http-postClaimReward' ? { reward } : { rewards: [daily] },
  );
  queryClient.setQueryData(REWARDS_KEY, { rewards: [campaign('a'), campaign('elsewhere')] });
  const { result } = render(() => ({ claim: useClaimReward(queryClient), list: useRewardsQuery() }));
  await act(async () => void (await result.current.claim.mutateAsync(campaign('a'))));
  await act(async () => invalidateEndingStudioData({ queryClient, studioId: 's1' }));
  await waitFor(() => expect(result.current.list.data?.rewards).toEqual([campaign('a'), daily]));
});

test("a late reply doesn't bring back a gift that was opened meanwhile", async () => {
  const { call, queryClient, render } = startData();
  announceUserGone();
  queryClient.setQueryData(REWARDS_KEY, { rewards: [campaign('late')] });
  let answer = (_reply: object) => {};
  call.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  const { result } = render(() => useRewardsQuery());
  await act(async () => deleteRewardFromCache({ queryClient, reward: campaign('late') }));
  await act(async () => answer({ rewards: [campaign('late'), daily] }));
  await waitFor(() => expect(result.current.data?.rewards).toEqual([daily]));
});

describe('claiming', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  const refused = new ServiceError('failed-precondition', 'Claimed');
  const lost = new ServiceError('unavailable', 'No');
  const reward = { title: 'Spring', description: '', imageUrl: '', items: [] };
  const opened = expect.objectContaining({ title: 'Already opened' });

  test.each<[string, Reward, (object | Error)[], outcome: unknown, isLeft: boolean]>([
    ['claimed elsewhere', campaign('a'), [refused], refused, false],
    ['without a network', campaign('a'), Array(4).fill(lost), lost, true],
    ['that the user has yet to see', campaign('a'), [{ reward }], reward, true],
    ['whose first answer was lost', campaign('a'), [lost, { reward }], reward, true],
    ['given daily and claimed elsewhere', daily, [refused], opened, true],
  ])('a reward %s', async (_case, claimed, answers, outcome, isLeft) => {
    const { call, queryClient, render } = startData();
    announceUserGone();
    jest.spyOn(console, 'log').mockImplementation(() => undefined);
    queryClient.setQueryData(REWARDS_KEY, { rewards: [campaign('b'), claimed] });
    for (const answer of answers) {
      if (answer instanceof Error) call.mockRejectedValueOnce(answer);
      else call.mockResolvedValueOnce(answer);
    }
    const { result } = render(() => useClaimReward(queryClient));
    await act(async () => {
      result.current.mutate(claimed);
      await jest.advanceTimersByTimeAsync(10_000);
    });
    expect(result.current.data ?? result.current.error).toEqual(outcome);
    const request = expect.objectContaining({
      source: claimed.source,
      rewardId: claimed.rewardId ?? 'daily',
    });
    expect(call.mock.calls.filter(([name]) => name === 'http-postClaimReward')).toEqual(
      answers.map(() => ['http-postClaimReward', request]),
    );
    expect(queryClient.getQueryData(REWARDS_KEY)).toEqual({
      rewards: [campaign('b'), ...(isLeft ? [claimed] : [])],
    });
  });
});
