import { QueryClientProvider } from '@tanstack/react-query';
import { render, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Text } from 'react-native';
import { services } from '@/base/services';
import { userDefault } from '@/data/users/contract/MeRecord';
import { MeContextProvider } from '@/data/users/MeContext';
import { isPromptDue } from '@/features/studio/complete/useRateAppPrompt';
import { useStudioAchievements } from '@/features/studio/complete/useStudioAchievements';
import { ServiceError } from '@/platform/ServiceError';
import { startData } from '../../../data/support/startData';

const studio = { authorId: 'me', timeCreated: new Date(), isEnded: true };
const answers: Record<string, object> = {
  'http-getPlayStats': { streakOfConsecutiveDays: 7, totalNumberOfDays: 24 },
  'http-getEndOfStudioStats': { isReady: true, totalMinutes: 20, xpCount: 80, bonusXpCountFromListeners: 1 },
  'http-getInventory': {},
};

afterEach(() => jest.restoreAllMocks());

test('the achievements of a studio stay the same after they were added to the user record', async () => {
  const { call, queryClient } = startData({ 'studios/a': studio });
  call.mockImplementation(async (name) => answers[name] ?? {});
  const before = { ...userDefault, uid: 'me', xpCount: 500, streakCount: 6, earnedItems: ['room_01,2'] };
  let me = before;
  const { result, rerender } = renderHook(() => useStudioAchievements('a'), {
    wrapper: ({ children }: PropsWithChildren) => (
      <QueryClientProvider client={queryClient}>
        <MeContextProvider me={me}>{children}</MeContextProvider>
      </QueryClientProvider>
    ),
  });
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  const earned = () => {
    const { badge, earned, studio } = result.current;
    return [badge?.tag, earned?.id, studio?.xpCount, studio?.bonusXpCountFromListeners];
  };
  expect(earned()).toEqual(['streak7', 'room_01,3', 800, 10]);

  me = { ...before, xpCount: 1300, streakCount: 7, earnedItems: ['room_01,2', 'room_01,3'] };
  rerender({});
  expect(earned()).toEqual(['streak7', undefined, 800, 10]);
});

const Minutes = () => <Text>{useStudioAchievements('a').studio?.totalMinutes}</Text>;
const Results = () => (useStudioAchievements('a').isLoading ? null : <Minutes />);

test('without the play statistics the other results show, and stay', async () => {
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  const { call, queryClient } = startData({ 'studios/a': studio });
  call.mockImplementation(async (name) => {
    if (name === 'http-getPlayStats') throw new ServiceError('unavailable', 'Try later');
    return answers[name] ?? {};
  });
  render(
    <QueryClientProvider client={queryClient}>
      <MeContextProvider me={{ ...userDefault, uid: 'me' }}>
        <Results />
      </MeContextProvider>
    </QueryClientProvider>,
  );
  await screen.findByText('20');
  await new Promise((resolve) => setTimeout(resolve, 50));
  screen.getByText('20');
  expect(call.mock.calls.filter(([name]) => name === 'http-getPlayStats')).toHaveLength(1);
});

test.each<[string, string, 'logged' | 'missing' | 'unreadable', number]>([
  ['that ended before midnight', '2026-06-14T21:59Z', 'logged', 5],
  ['over midnight', '2026-06-14T22:05Z', 'logged', 3],
  ['over midnight that isn’t logged yet', '2026-06-14T22:05Z', 'missing', 3],
  ['over midnight whose log can’t be read', '2026-06-14T22:05Z', 'unreadable', 0],
])('a studio on Sunday %s counts for the week in which it began', async (_which, now, log, weekCount) => {
  jest.spyOn(Date, 'now').mockReturnValue(Date.parse(now));
  const timeZone = 'Europe/Berlin';
  const at = (time: string, more = {}) => ({ timeCreated: new Date(time), timeZone, ...more });
  const sunday = at('2026-06-14T21:50Z', { authorId: 'me', isEnded: true });
  const played = 'users/me/user_studios_played';
  const { call, render } = startData(
    {
      'studios/a': sunday,
      [`${played}/last-sunday`]: at('2026-06-07T21:50Z'),
      [`${played}/monday`]: at('2026-06-07T22:10Z'),
      [`${played}/frozen`]: at('2026-06-10T10:00Z', { isStreakSaver: true }),
      [`${played}/friday`]: at('2026-06-12T10:00Z'),
      [`${played}/friday-evening`]: at('2026-06-12T18:00Z'),
      [`${played}/next-monday`]: at('2026-06-14T22:01Z'),
      ...(log === 'logged' && { [`${played}/a`]: sunday }),
    },
    { timeZone },
  );
  if (log === 'unreadable') {
    jest.spyOn(services().database, 'query').mockRejectedValue(new ServiceError('unavailable', 'Try later'));
  }
  call.mockImplementation(async (name) =>
    name === 'http-getPlayStats' ? { totalNumberOfDays: 24, weekCount: 5 } : (answers[name] ?? {}),
  );
  const { result } = render(() => useStudioAchievements('a'));
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  expect(result.current).toMatchObject({ weekCount, totalDayCount: 24 });
});

test('the app asks for a rating again after two full weeks', () => {
  const lastPrompted = '2026-03-20T18:00:00';
  expect(isPromptDue(null, new Date())).toBe(true);
  expect(isPromptDue(lastPrompted, new Date('2026-04-03T18:00:00'))).toBe(false);
  expect(isPromptDue(lastPrompted, new Date('2026-04-03T18:01:00'))).toBe(true);
});
