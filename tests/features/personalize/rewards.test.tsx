import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { announceUserGone } from '@/base/session/userGone';
import { REWARDS_KEY } from '@/data/shop/rewards';
import { invalidateEndingStudioData } from '@/data/studios/studioEnd';
import { CampaignRewardSheet } from '@/features/personalize/public/CampaignRewardSheet';
import { DailyGiftSheet } from '@/features/personalize/public/DailyGiftSheet';
import { ServiceError } from '@/platform/ServiceError';
import { OKA } from '@/ui/OKA';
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
  announceUserGone();
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
});
afterEach(() => jest.useRealTimers());

test('rewards are revealed and spoken one after another, even if a claim between them fails', async () => {
  const speak = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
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
  const tap = (button: string, timestamp: number) =>
    fireEvent.press(screen.getByText(button), { nativeEvent: { timestamp, pageX: 200, pageY: 700 } });
  for (const [index, [heading, button]] of pages.entries()) {
    expect(screen.getByText(heading)).toBeTruthy();
    tap(button, index * 1000);
    // The second half of a double tap doesn't take away the next page.
    const next = pages[index + 1];
    if (next) tap(next[1], index * 1000 + 200);
    await settle();
  }
  expect(speak.mock.calls.flat()).toEqual([
    expect.stringMatching(/^2 Pink bouquets\. \w/),
    expect.stringMatching(/^Streak freeze\. \w/),
  ]);

  for (let retry = 0; retry < 20; retry++) await settle();
  expect(screen.getByText('Title of unknown')).toBeTruthy();
  fireEvent.press(screen.getByText('Sweet!'));
  for (let retry = 0; retry < 20; retry++) await settle();
  expect(queryClient.getQueryData(REWARDS_KEY)).toMatchObject({
    rewards: [{ source: 'daily' }, { source: 'campaign', rewardId: 'broken' }],
  });
  const claimed = call.mock.calls.filter(([name]) => name === 'http-postClaimReward');
  expect(claimed.map(([, { rewardId }]) => rewardId)).toEqual([
    'thanks',
    'claimed',
    ...Array(4).fill('broken'),
    'unknown',
    ...Array(4).fill('broken'),
  ]);
});

test('a reward that was claimed after its sheet had gone is shown later, and claimed once', async () => {
  const rewards = [{ source: 'campaign', rewardId: 'thanks' }];
  const claimSlowly = async (request: { rewardId: string }) => {
    await new Promise((resolve) => setTimeout(resolve, 2000));
    return claim(request);
  };
  const { call, rerender } = renderApp(<CampaignRewardSheet />, {
    'http-getRewards': () => ({ rewards }),
    'http-postClaimReward': claimSlowly,
  });
  await settle();
  const show = async (isShown: boolean) => {
    rerender(isShown ? <CampaignRewardSheet /> : <OKA.Space.S />);
    await settle();
  };
  for (const isShown of [false, true, false]) await show(isShown);
  for (let turn = 0; turn < 4; turn++) await settle();
  await show(true);
  screen.getByText('Title of thanks');
  expect(call.mock.calls.filter(([name]) => name === 'http-postClaimReward')).toHaveLength(1);
});

test('a reward whose answers were all lost is shown once the backend answers again, even after a studio', async () => {
  let isLost = true;
  const { queryClient } = renderApp(<CampaignRewardSheet />, {
    'http-getRewards': () => ({ rewards: isLost ? [{ source: 'campaign', rewardId: 'thanks' }] : [] }),
    'http-postClaimReward': (request: { rewardId: string }) => {
      if (isLost) throw new ServiceError('unavailable', 'Lost');
      return claim(request);
    },
  });
  for (let retry = 0; retry < 20; retry++) await settle();
  expect(screen.queryByText('Title of thanks')).toBeNull();
  isLost = false;
  invalidateEndingStudioData({ queryClient, studioId: 's1' });
  for (let turn = 0; turn < 3; turn++) await settle();
  screen.getByText('Title of thanks');
});

function GiftButton() {
  const [isOpening, setOpening] = useState(false);
  return (
    <>
      <OKA.Button.Primary onPress={() => setOpening(true)}>Gift</OKA.Button.Primary>
      <DailyGiftSheet
        hasReward={isOpening}
        onLeave={() => setOpening(false)}
        showCountdown={false}
        setShowCountdown={() => undefined}
      />
    </>
  );
}

test('the daily gift shows that it is being opened, and where it is if its answer was lost', async () => {
  const answers = [
    new ServiceError('unavailable', 'Lost'),
    new ServiceError('failed-precondition', 'Claimed'),
  ];
  renderApp(<GiftButton />, {
    'http-getRewards': () => ({ rewards: [{ source: 'daily' }] }),
    'http-postClaimReward': () => Promise.reject(answers.shift()),
  });
  await settle();
  fireEvent.press(screen.getByText('Gift'));
  await settle();
  screen.getByText('Opening your gift…');
  for (let turn = 0; turn < 4; turn++) await settle();
  screen.getByText('What was inside is in your inventory.');
  fireEvent.press(screen.getByText('Sweet!'));
  await settle();
  expect(screen.queryByText('What was inside is in your inventory.')).toBeNull();
});
