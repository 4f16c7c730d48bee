import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { learnServerTime } from '@/base/serverTime';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { PlayerBreak } from '@/features/studio/player/PlayerBreak';

const mockEngine = {
  isInStudio: jest.fn(() => true),
  onBreakStudio: jest.fn(async () => 'written'),
  onEndStudio: jest.fn(async (): Promise<unknown> => 'written'),
};
const mockOwner = { isMine: true };
const mockWarn = jest.fn();
jest.mock('@/features/studio/engine/public/studioHooks', () => ({
  ...jest.requireActual('@/features/studio/engine/public/studioHooks'),
  useStudioUpdate: () => mockEngine,
}));
jest.mock('@/data/studios/useStudioIsMine', () => ({
  useStudioIsMine: () => mockOwner.isMine,
}));
jest.mock('@/ui/notices/useToasts', () => ({ useToasts: () => ({ onShowError: mockWarn }) }));
jest.mock('@/platform/video/LoopingVideo', () => ({ LoopingVideo: () => null }));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

function rest({ isMine, since }: { isMine: boolean; since: number }) {
  mockOwner.isMine = isMine;
  const timeBreaked = new Date(Date.now() - since * 1000);
  const studio = { id: 's1', timeBreaked, author: { name: 'Ada' } } as StudioRecord;
  return render(<PlayerBreak studio={studio} />);
}

test('a player is warned during the last minute, then the studio is ended', async () => {
  rest({ isMine: true, since: 10 });
  screen.getByText('4:50');
  await pass(229);
  expect(mockWarn).not.toHaveBeenCalled();
  await pass(2);
  expect(mockWarn).toHaveBeenCalledTimes(1);
  await pass(40);
  expect(mockWarn.mock.calls.length).toBeGreaterThan(9);
  expect(mockEngine.onEndStudio).not.toHaveBeenCalled();
  await pass(20);
  expect(mockEngine.onEndStudio.mock.calls).toEqual([['s1', 'break-too-long']]);
  screen.getByText('Closing your studio...');
});

test("a device clock that is minutes off doesn't end a break", async () => {
  const time = Date.now();
  learnServerTime(time - 360_000, time, time);
  rest({ isMine: true, since: 370 });
  screen.getByText('4:50');
  expect(mockEngine.onEndStudio).not.toHaveBeenCalled();
  learnServerTime(time, time, time);
});

test('a break is ended once, by its button or by leaving its page, unless it goes on on another device', () => {
  const pressed = rest({ isMine: true, since: 10 });
  fireEvent.press(screen.getByText('End break'));
  pressed.unmount();
  expect(mockEngine.onBreakStudio).toHaveBeenCalledTimes(1);
  rest({ isMine: true, since: 10 }).unmount();
  expect(mockEngine.onBreakStudio).toHaveBeenCalledTimes(2);
  mockEngine.isInStudio.mockReturnValueOnce(false);
  rest({ isMine: true, since: 10 }).unmount();
  expect(mockEngine.onBreakStudio).toHaveBeenCalledTimes(2);
});

test('a break that could not be ended shows an error, and its button works again', async () => {
  mockEngine.onBreakStudio.mockResolvedValueOnce('failed');
  rest({ isMine: true, since: 10 });
  fireEvent.press(screen.getByText('End break'));
  expect(mockWarn).not.toHaveBeenCalled();
  await pass(0);
  expect(mockWarn).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByText('End break'));
  expect(mockEngine.onBreakStudio).toHaveBeenCalledTimes(2);
});

test("a listener sees the break, but can't end it", async () => {
  const { unmount } = rest({ isMine: false, since: 250 });
  screen.getByText("Ada's microphone is muted");
  expect(screen.queryByText('End break')).toBeNull();
  await pass(70);
  unmount();
  expect(mockWarn).not.toHaveBeenCalled();
  expect(mockEngine.onEndStudio).not.toHaveBeenCalled();
  expect(mockEngine.onBreakStudio).not.toHaveBeenCalled();
});
