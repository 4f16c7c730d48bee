import { act, renderHook } from '@testing-library/react-native';
import { useHasPassed } from '@/base/useHasPassed';
import { DAY, HOUR } from '@/format/durations';

describe('whether a date has been reached', () => {
  beforeEach(() => void jest.useFakeTimers({ now: new Date('2026-03-01T12:00:00Z') }));
  afterEach(() => void jest.useRealTimers());

  it('changes at that moment, even after more days than one timer can hold', () => {
    const { result } = renderHook(() => useHasPassed(new Date('2026-04-10T12:00:00Z')));
    expect(result.current).toBe(false);
    act(() => jest.advanceTimersByTime(40 * DAY - 1));
    expect(result.current).toBe(false);
    act(() => jest.advanceTimersByTime(1));
    expect(result.current).toBe(true);
    expect(jest.getTimerCount()).toBe(0);
  });

  it('follows the date when that changes', () => {
    const { result, rerender, unmount } = renderHook(useHasPassed, {
      initialProps: new Date(Date.now() - HOUR) as Date | undefined,
    });
    expect(result.current).toBe(true);
    rerender(new Date(Date.now() + HOUR));
    expect(result.current).toBe(false);
    rerender(undefined);
    expect(result.current).toBe(false);
    rerender(new Date(Date.now() + HOUR));
    act(() => jest.advanceTimersByTime(HOUR));
    expect(result.current).toBe(true);
    unmount();
    expect(jest.getTimerCount()).toBe(0);
  });
});
