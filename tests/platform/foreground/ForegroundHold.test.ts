import { ForegroundHold } from '@/platform/foreground/ForegroundHold';

let isAppActive: boolean;
let calls: string[];
let hold: ForegroundHold;

beforeEach(() => {
  jest.useFakeTimers();
  isAppActive = true;
  calls = [];
  hold = new ForegroundHold(
    {
      start(task) {
        if (!isAppActive) throw new Error('Not allowed in the background');
        calls.push(task);
      },
      stop: () => calls.push('stop'),
    },
    () => isAppActive,
  );
});
afterEach(() => jest.useRealTimers());

test('the service ends with the studio while the app is in front', () => {
  const letGo = hold.take('playing');
  letGo();
  letGo();
  expect(calls).toEqual(['playing', 'stop']);
});

test('a phone in a pocket goes on to the next studio, and ends a while after the last', () => {
  const leaveFirst = hold.take('listening');
  isAppActive = false;
  leaveFirst();
  jest.advanceTimersByTime(5000);
  const leaveNext = hold.take('listening');
  jest.advanceTimersByTime(120_000);
  expect(calls).toEqual(['listening']);
  leaveNext();
  jest.advanceTimersByTime(120_000);
  expect(calls).toEqual(['listening', 'stop']);
});

test('a service that ended with the swiped-away page starts again with the next studio', () => {
  const letGo = hold.take('listening');
  isAppActive = false;
  letGo();
  isAppActive = true;
  hold.take('listening');
  expect(calls).toEqual(['listening', 'listening']);
});

test('where the phone refuses the service, the studio itself goes on', () => {
  jest.spyOn(console, 'warn').mockReturnValue();
  isAppActive = false;
  const letGo = hold.take('listening');
  letGo();
  jest.advanceTimersByTime(120_000);
  expect(calls).toEqual([]);
});
