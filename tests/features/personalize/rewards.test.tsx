import { fireEvent, screen } from '@testing-library/react-native';
import { REWARDS_KEY } from '@/data/shop/rewards';
import { CampaignRewardSheet } from '@/features/personalize/public/CampaignRewardSheet';
import { ServiceError } from '@/platform/ServiceError';
import { renderApp, settle } from '../../app/support/renderApp';

const items = {
  thanks: [
    { itemType: 'BOUQUET_PINK', count: 2 },
    { itemType: 'FROM_A_LATER_VERSION', count: 1 },
    { itemType: 'STREAK_SAVER', count: 1 },
  ],
  unknown: [{ itemType: 'FROM_A_LATER_VERSION', count: 1 }],
};

const claim = ({ rewardId }: { rewardId: string }) => {
  if (rewardId === 'claimed') throw new ServiceError('not-found', 'Claimed on another phone');
  if (rewardId === 'broken') throw new ServiceError('internal', 'Out of order');
  const title = `Title of ${rewardId}`;
  return { reward: { title, description: '', imageUrl: '', items: items[rewardId as keyof typeof items] } };
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
});
afterEach(() => jest.useRealTimers());

test('rewards are revealed one after another, even if a claim between them fails', async () => {
  const rewards = [
    { source: 'daily' },
    ...['thanks', 'claimed', 'broken', 'unknown'].map((rewardId) => ({ source: 'campaign', rewardId })),
  ];
  const { call, queryClient } = renderApp(<CampaignRewardSheet />, {
    'http-getRewards': () => ({ rewards }),
    'http-postClaimReward': claim,
  });
  await settle();
  const pages: [heading: string, button: string][] = [
    ['Title of thanks', 'See rewards'],
    ['2 Pink bouquets', 'Continue'],
    ['Streak freeze', 'Sweet!'],
  ];
  for (const [heading, button] of pages) {
    expect(screen.getByText(heading)).toBeTruthy();
    fireEvent.press(screen.getByText(button));
    await settle();
  }

  for (let retry = 0; retry < 20; retry++) await settle();
  expect(screen.getByText('Title of unknown')).toBeTruthy();
  fireEvent.press(screen.getByText('Sweet!'));
  await settle();
  expect(queryClient.getQueryData(REWARDS_KEY)).toMatchObject({
    rewards: [{ source: 'daily' }, { source: 'campaign', rewardId: 'broken' }],
  });
  const claimed = call.mock.calls.filter(([name]) => name === 'http-postClaimReward');
  expect(claimed.map(([, { rewardId }]) => rewardId)).toEqual([
    'thanks',
    'claimed',
    ...Array(4).fill('broken'),
    'unknown',
  ]);
});
