import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { userDefault } from '@/data/users/contract/MeRecord';
import { MeContextProvider } from '@/data/users/MeContext';
import { StudioEngineContext } from '@/features/studio/engine/StudioEngineContext';
import { useMilestoneLines } from '@/features/studio/timer/useMilestoneLines';
import { FakeStudios } from '../engine/FakeStudios';

const own = { id: 's1', authorId: 'ada', maxBonusCount: 0 } as StudioRecord;

function start() {
  const backend = new FakeStudios();
  backend.open('s1', 'ada');
  backend.open('s2', 'bo');
  const device = backend.device('ada');
  const wrapper = ({ children }: PropsWithChildren) => (
    <MeContextProvider me={{ ...userDefault, uid: 'ada' }}>
      <StudioEngineContext.Provider value={device}>{children}</StudioEngineContext.Provider>
    </MeContextProvider>
  );
  return { ...device, backend, wrapper };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a milestone is announced once, even if an answer of the backend sets the time back', () => {
  const { engine, wrapper } = start();
  const { rerender } = renderHook(({ ms }: { ms: number }) => useMilestoneLines(own, ms, false), {
    wrapper,
    initialProps: { ms: 299_000 },
  });
  for (const ms of [303_000, 299_500, 301_000]) {
    rerender({ ms });
    jest.advanceTimersByTime(1000);
  }
  expect(engine.chat.messages.current.map(({ message }) => message.body)).toEqual([
    'Nicely done! Your Studio is now earning XP',
  ]);
});
