import { act } from '@testing-library/react-native';
import { learnServerTime } from '@/base/serverTime';
import { getCachedGoldenHourId, useGoldenHourQuery } from '@/data/news/goldenHour';
import { MINUTE } from '@/format/durations';
import { startData } from '../support/startData';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => {
  learnServerTime(new Date(), Date.now());
  jest.useRealTimers();
});

test("a golden hour ends on time by the backend's clock, not with the next poll", async () => {
  learnServerTime(new Date(Date.now() + 3 * MINUTE), Date.now());
  const { call, queryClient, render } = startData();
  const timeEnded = new Date(Date.now() + 5 * MINUTE);
  call.mockResolvedValue({ appStatus: { goldenHourEvent: { id: 'evening', timeEnded } } });
  const { result } = render(() => useGoldenHourQuery());
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const isRunning = () => [result.current.isGoldenHour, getCachedGoldenHourId(queryClient) === 'evening'];
  await pass(2 * MINUTE - 1000);
  expect(isRunning()).toEqual([true, true]);
  await pass(1000);
  expect(isRunning()).toEqual([false, false]);
  expect(call).toHaveBeenCalledTimes(1);
});
