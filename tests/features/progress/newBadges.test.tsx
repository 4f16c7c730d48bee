import { act, fireEvent, screen } from '@testing-library/react-native';
import { goTo, goToTab } from '@/base/navigation/navigate';
import { getListenStatsKey } from '@/data/progress/practiceStats';
import { invalidateUnseenUserBadgeQuery } from '@/data/progress/userBadges';
import { ONB_PLAY_STATE, OnboardListenerState } from '@/data/users/contract/onboarding';
import { NewBadgeSheet } from '@/features/progress/public/NewBadgeSheet';
import { NewUserBadgeSheet } from '@/features/progress/public/NewUserBadgeSheet';
import { ANIMATION_DURATION_MS } from '@/ui/sheets/BaseSheet';
import { renderApp, settle } from '../../app/support/renderApp';

jest.mock('@/base/navigation/navigate', () => ({
  ...jest.requireActual('@/base/navigation/navigate'),
  goTo: jest.fn(),
  goToTab: jest.fn(),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.clearAllMocks();
  jest.useRealTimers();
});

const press = async (name: string) => {
  fireEvent.press(screen.getByRole('button', { name }));
  await settle();
};

test('a badge for listening days is announced when the day is reached, not when the app starts', async () => {
  const { queryClient } = renderApp(<NewBadgeSheet />, {
    'http-getListenStats': () => ({ totalNumberOfDays: 25 }),
  });
  const reach = async (totalNumberOfDays: number) => {
    act(() => queryClient.setQueryData(getListenStatsKey('me'), { totalNumberOfDays }));
    await settle();
  };
  await settle();
  expect(screen.queryByText('25 Listening Days')).toBeNull();
  await reach(48);
  await reach(50);
  expect(screen.queryByText('50 Listening Days')).toBeNull();
  await reach(49);
  await reach(50);
  screen.getByText('50 Listening Days');
  await press('Sounds good');
  expect(screen.queryByText('50 Listening Days')).toBeNull();
  expect(goToTab).not.toHaveBeenCalled();
});

test('the first listening badge completes the onboarding of a listener', async () => {
  const me = {
    onboardListenerState: OnboardListenerState.Badge,
    onboardPlayerState: ONB_PLAY_STATE.WELCOME,
  };
  const { store } = renderApp(<NewBadgeSheet />, {}, me, { 'users/me': me });
  await settle();
  screen.getByText('First Listening Badge');
  await press('View in achievements');
  expect(store.get('users/me')?.onboardListenerState).toBe(OnboardListenerState.Complete);
  expect(goToTab).toHaveBeenCalledWith('Dashboard');
  expect(goTo).toHaveBeenCalledWith('ProfileBadges');
});

test('one awarded badge is shown per start of the app, and marked as seen', async () => {
  const unseen = ['first', 'second'].map((id) => ({
    id,
    name: id,
    badgeType: 'quest',
    bio: '',
    avatarUrl: '',
    timeCreated: new Date(),
  }));
  const { queryClient } = renderApp(<NewUserBadgeSheet />, {
    'http-postUserBadgeAction': ({ action }: { action: string }) => {
      if (action === 'mark-badge-seen') unseen.shift();
      return { badge: unseen[0] };
    },
  });
  await settle();
  fireEvent.press(screen.getByRole('button', { name: 'Continue' }));
  await act(() => jest.advanceTimersByTimeAsync(ANIMATION_DURATION_MS / 2));
  expect(unseen).toHaveLength(1);
  // The sheet doesn't change while it closes.
  screen.getByText('first', { includeHiddenElements: true });
  act(() => invalidateUnseenUserBadgeQuery(queryClient));
  await settle();
  expect(screen.queryByRole('button', { name: 'Continue' })).toBeNull();
});
