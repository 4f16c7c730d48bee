import { act, renderHook } from '@testing-library/react-native';
import { learnServerTime } from '@/base/serverTime';
import { formatTimePassed } from '@/format/dates';
import { MINUTE } from '@/format/durations';
import { useTimeText } from '@/ui/dates/useTimeText';

const learnOffset = (offset: number) => {
  const now = Date.now();
  learnServerTime(now + offset, now, now);
};

beforeEach(() => void jest.useFakeTimers());
afterEach(() => {
  learnOffset(0);
  jest.useRealTimers();
});

it('the age of something changes while it is shown, and goes by the backend’s clock', () => {
  learnOffset(-10 * MINUTE);
  const date = new Date(Date.now() - 10 * MINUTE);
  const { result, unmount } = renderHook(() => useTimeText((now) => formatTimePassed(date, 'ago', now)));
  expect(result.current).toBe('Just now');
  act(() => jest.advanceTimersByTime(2 * MINUTE));
  expect(result.current).toBe('2m ago');
  unmount();
  expect(jest.getTimerCount()).toBe(0);
});
