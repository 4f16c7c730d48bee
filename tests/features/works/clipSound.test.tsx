import { NavigationContext } from '@react-navigation/native';
import { act, render, renderHook, screen } from '@testing-library/react-native';
import type { ContextType, PropsWithChildren } from 'react';
import { installServices, type Services } from '@/base/services';
import { useClipSound } from '@/features/works/clips/useClipSound';
import { AudioPlayer } from '@/features/works/public/AudioPlayer';
import { openSound, type SoundStatus } from '@/platform/audio/openSound';

jest.mock('@/platform/audio/openSound', () => ({ openSound: jest.fn() }));

const sound = { play: jest.fn(), pause: jest.fn(), close: jest.fn() };
let report: (status: SoundStatus) => void;

beforeEach(() => {
  jest.mocked(openSound).mockImplementation((_address, onStatus) => {
    report = onStatus;
    return sound;
  });
  installServices({ files: { renewAddress: async (address: string) => address } } as unknown as Services);
});

test.each([
  {
    what: 'the stored one, although Firefox knows only what it has read',
    stored: 9.4,
    read: 3,
    shown: '00:09',
  },
  { what: 'that of the file, if none is stored', stored: undefined, read: 95, shown: '01:35' },
])('the length of a clip is $what', async ({ stored, read, shown }) => {
  const recording = { uri: 'https://clips/one', songName: 'Chaconne', passage: '', duration: stored };
  render(<AudioPlayer recording={recording} />);
  await act(async () => undefined);
  act(() => report({ isPlaying: true, position: 3, duration: read }));
  expect(screen.getByText('00:03')).toBeTruthy();
  expect(screen.getByText(shown)).toBeTruthy();
});

test('a clip pauses as soon as another page covers its own', async () => {
  const onBlur = new Set<() => void>();
  const navigation = {
    addListener(_event: 'blur', listener: () => void) {
      onBlur.add(listener);
      return () => onBlur.delete(listener);
    },
  } as unknown as ContextType<typeof NavigationContext>;
  const wrapper = ({ children }: PropsWithChildren) => (
    <NavigationContext.Provider value={navigation}>{children}</NavigationContext.Provider>
  );
  const { result, unmount } = renderHook(() => useClipSound('https://clips/one'), { wrapper });
  await act(async () => undefined);
  act(() => report({ isPlaying: false, position: 0, duration: 9 }));
  result.current.togglePlay();
  expect(sound.play).toHaveBeenCalled();

  // A frozen page renders nothing any more.
  for (const listener of onBlur) listener();
  expect(sound.pause).toHaveBeenCalled();
  unmount();
  expect(onBlur.size).toBe(0);
});
