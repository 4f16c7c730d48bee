import { act } from '@testing-library/react-native';
import { useStudioWaitForEndQuery } from '@/data/studios/studioEnd';
import { getCachedStudio, getStudioKey } from '@/data/studios/studioRecord';
import { startData } from '../support/startData';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the figures of an ended studio are polled with growing pauses until they are final', async () => {
  const { call, queryClient, render } = startData();
  queryClient.setQueryData(getStudioKey('s1'), { data: { id: 's1', xpCount: 0 } });
  const start = Date.now();
  const asked: number[] = [];
  call.mockImplementation(async () => {
    const seconds = Math.round((Date.now() - start) / 1000);
    asked.push(seconds);
    return seconds < 30 ? { isReady: false } : { isReady: true, xpCount: 4.2 };
  });

  render(() => useStudioWaitForEndQuery({ args: { studioId: 's1' } }));
  await act(() => jest.advanceTimersByTimeAsync(120_000));
  expect(asked).toEqual([0, 1, 3, 7, 15, 25, 35]);
  expect(getCachedStudio(queryClient, 's1')).toMatchObject({ id: 's1', isReady: true, xpCount: 42 });
});
