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

/** The writes are at least ten seconds apart. */
const letWrite = () => jest.advanceTimersByTimeAsync(10_000);

/** Ends the app at once: what had not been written is lost. */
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

test('the next run has what was marked, dates too, and also after a read that failed', async () => {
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

test('nobody gets what another has left, neither read nor written late', async () => {
  await openSavedCache('ann');
  await read(['record'], () => 'Ann');
  await letWrite();
  await read(['record'], () => 'Ann again'); // waits for its turn to be written
  await restart('bob');
  expect(queryClient.getQueryData(['record'])).toBeUndefined();
  await letWrite();
  expect(await stored()).not.toContain('Ann');
});

test('an account that goes while its cache is still being opened leaves nothing', async () => {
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
