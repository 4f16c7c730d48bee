import { act, render, screen } from '@testing-library/react-native';
import type { LiveNowStudio } from '@/data/studios/contract/LiveNowStudio';
import { StudioAudioPreview } from '@/features/studio/lobby/preview/StudioAudioPreview';

const mockSound = { isOn: false };
const mockFlag = { isOn: false };
jest.mock('@/features/studio/engine/public/studioHooks', () => ({
  ...jest.requireActual('@/features/studio/engine/public/studioHooks'),
  usePreviewSound: () =>
    jest.requireActual('react').useEffect(() => {
      mockSound.isOn = true;
      return () => {
        mockSound.isOn = false;
      };
    }, []),
}));
jest.mock('@/base/flags/useFeatureFlag', () => ({ useFeatureFlagEnabled: () => mockFlag.isOn }));
jest.mock('@/platform/lottie/Lottie', () => ({ Lottie: () => null }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function preview({ seconds, isAutoJoin = false }: { seconds: number; isAutoJoin?: boolean }) {
  mockFlag.isOn = isAutoJoin;
  const joinStudio = jest.fn();
  const timeElapsed = { current: 0 };
  render(
    <StudioAudioPreview
      studio={{ id: 'a', authorId: 'ada' } as LiveNowStudio}
      token="token"
      tokenExpiry={Date.now() / 1000 + seconds}
      joinStudio={joinStudio}
      timeElapsed={timeElapsed}
    />,
  );
  const pass = (count: number) => act(() => jest.advanceTimersByTimeAsync(count * 1000));
  return { joinStudio, timeElapsed, pass };
}

test('a preview stops when its time is over, and stays silent', async () => {
  const { joinStudio, timeElapsed, pass } = preview({ seconds: 29.63 });
  await pass(29);
  expect(timeElapsed.current).toBe(29);
  expect(mockSound.isOn).toBe(true);
  screen.getByText('Previewing audio');
  await pass(5);
  expect(timeElapsed.current).toBe(30);
  expect(mockSound.isOn).toBe(false);
  screen.getByText('Join to continue listening');
  expect(joinStudio).not.toHaveBeenCalled();
});

test('a preview that leads into the studio counts down and joins once', async () => {
  const { joinStudio, pass } = preview({ seconds: 29.63, isAutoJoin: true });
  screen.getByText('Joining in 30 seconds');
  await pass(29);
  screen.getByText('Joining in 1 seconds');
  expect(joinStudio).not.toHaveBeenCalled();
  await pass(5);
  expect(joinStudio.mock.calls).toEqual([[30]]);
});

test("an expired token doesn't connect", async () => {
  const { joinStudio, pass } = preview({ seconds: -1, isAutoJoin: true });
  await pass(3);
  expect(mockSound.isOn).toBe(false);
  expect(joinStudio).not.toHaveBeenCalled();
  screen.getByText('Join to continue listening');
});
