/*
 * Checks that watching the user survives a failed loading of the kit. Fake timers make the wait
 * before the next attempt immediate.
 */
import type { AuthKit } from '@/platform/firebase/AuthKit';
import { firebaseAuth } from '@/platform/firebase/firebaseAuth';
import { FIREBASE_CONFIG } from '../contract/FIREBASE_CONFIG';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('if the app starts offline, the signed-in user is reported once there is a network', async () => {
  const kit = {
    auth: {},
    onAuthStateChanged: (_auth: unknown, onUser: (user: null) => void) => onUser(null),
  } as unknown as AuthKit;
  // Only the first load fails, and later ones return the kit.
  const loadKit = jest.fn(async () => kit).mockRejectedValueOnce(new Error('Loading module failed'));
  const onUser = jest.fn();
  firebaseAuth(FIREBASE_CONFIG, loadKit).watch(onUser);
  // Lets the failed promise settle without moving the clock, so a report at this point would come
  // too early.
  await jest.advanceTimersByTimeAsync(0);
  expect(onUser).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(3000);
  expect(onUser.mock.calls).toEqual([[null]]);
});
