import AsyncStorage from '@react-native-async-storage/async-storage';
import type { QueryKey } from '@tanstack/react-query';
import { queryClient } from '@/base/queryClient';
import { installServices, type Services } from '@/base/services';
import { dropSavedCache, openSavedCache } from '@/base/session/savedCache';

installServices({ errors: { captureMessage: jest.fn() } } as unknown as Services);

const saved = { meta: { isSaved: true }, retry: false, staleTime: 0 };
const read = (queryKey: QueryKey, answer: () => unknown, options: object = saved) =>
  queryClient.fetchQuery({ queryKey, queryFn: async () => answer(), ...options }).catch(() => undefined);
const fail = () => {
  throw new Error('no answer');
};
const stored = async () => JSON.stringify(await AsyncStorage.multiGet(await AsyncStorage.getAllKeys()));

/** Writes are throttled to one every ten seconds. */
const letWrite = () => jest.advanceTimersByTimeAsync(10_000);

/** Simulates a killed app: what had not been written is lost. */
async function restart(uid: string) {
  const kept = await AsyncStorage.multiGet(await AsyncStorage.getAllKeys());
  await dropSavedCache();
  queryClient.clear();
  await AsyncStorage.multiSet(kept.map(([key, value]) => [key, value ?? '']));
  await openSavedCache(uid);
}

beforeEach(async () => {
  jest.useFakeTimers();
  await dropSavedCache();
  queryClient.clear();
});
afterEach(() => jest.useRealTimers());

test('marked queries are restored in the next run, with their dates, even after a failed read', async () => {
  const since = new Date(2024, 1, 29);
  await openSavedCache('ann');
  await read(['record'], () => ({ name: 'Ann', since }));
  await read(['token'], () => 'secret', { retry: false });
  await read(['record'], fail);
  await letWrite();
  expect(await stored()).not.toContain('secret');

  await restart('ann');
  expect(queryClient.getQueryData(['record'])).toEqual({ name: 'Ann', since });
  expect(queryClient.getQueryData(['token'])).toBeUndefined();
  await read(['record'], () => ({ name: 'Anna', since }), { ...saved, staleTime: 60_000 });
  expect(queryClient.getQueryData(['record'])).toEqual({ name: 'Anna', since });
});

test("no user gets another one's data, not even through a late write", async () => {
  await openSavedCache('ann');
  await read(['record'], () => 'Ann');
  await letWrite();
  await read(['record'], () => 'Ann again'); // its write is still throttled
  await restart('bob');
  expect(queryClient.getQueryData(['record'])).toBeUndefined();
  await letWrite();
  expect(await stored()).not.toContain('Ann');
});

test('signing out while the cache is being opened leaves nothing behind', async () => {
  await openSavedCache('ann');
  await read(['record'], () => 'Ann');
  await letWrite();
  queryClient.clear();
  // The service reports the account again once it has checked the session.
  const openings = [openSavedCache('ann'), openSavedCache('ann')];
  await dropSavedCache();
  await Promise.all(openings);
  expect(queryClient.getQueryData(['record'])).toBeUndefined();
  await read(['record'], () => 'Bob');
  await letWrite();
  expect(await stored()).toBe('[]');
});
