/*
 * Checks when the service that keeps a studio running is started and stopped. A fake service
 * records its calls and, like the phone, refuses to start in the background. Fake timers stand for
 * the time between studios.
 */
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

test('the service ends with the studio while the app is in the foreground', () => {
  const letGo = hold.take('playing');
  letGo();
  // Letting go twice must not stop the service twice.
  letGo();
  expect(calls).toEqual(['playing', 'stop']);
});

test('in the background, the service continues into the next studio and ends some time after the last one', () => {
  const leaveFirst = hold.take('listening');
  isAppActive = false;
  leaveFirst();
  jest.advanceTimersByTime(5000);
  // A start would throw here, so the hold has to take over the running service before its delayed
  // end.
  const leaveNext = hold.take('listening');
  jest.advanceTimersByTime(120_000);
  // The 120 seconds would have been enough to stop it, so taking the second hold must have
  // cancelled the end.
  expect(calls).toEqual(['listening']);
  leaveNext();
  jest.advanceTimersByTime(120_000);
  expect(calls).toEqual(['listening', 'stop']);
});

test('a service that ended when the app was swiped away starts again with the next studio', () => {
  const letGo = hold.take('listening');
  isAppActive = false;
  letGo();
  isAppActive = true;
  // No stop was recorded, but the service may be gone, so a hold taken in the foreground starts it
  // again.
  hold.take('listening');
  expect(calls).toEqual(['listening', 'listening']);
});

test('if the phone refuses the service, the studio goes on', () => {
  jest.spyOn(console, 'warn').mockReturnValue();
  isAppActive = false;
  const letGo = hold.take('listening');
  letGo();
  jest.advanceTimersByTime(120_000);
  // A service that didn't start must not be stopped either, even after the delay.
  expect(calls).toEqual([]);
});
