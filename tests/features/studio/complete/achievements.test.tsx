import { QueryClientProvider } from '@tanstack/react-query';
import { render, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Text } from 'react-native';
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

test('the app asks for a rating again after two full weeks', () => {
  const lastPrompted = '2026-03-20T18:00:00';
  expect(isPromptDue(null, new Date())).toBe(true);
  expect(isPromptDue(lastPrompted, new Date('2026-04-03T18:00:00'))).toBe(false);
  expect(isPromptDue(lastPrompted, new Date('2026-04-03T18:01:00'))).toBe(true);
});
