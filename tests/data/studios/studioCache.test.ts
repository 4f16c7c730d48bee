import { QueryClient } from '@tanstack/react-query';
import type { StudioListener } from '@/data/studios/contract/StudioListener';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { MY_CURRENT_STUDIOS_KEY } from '@/data/studios/currentStudios';
import { invalidateEndingStudioData } from '@/data/studios/studioEnd';
import {
  addStudioListenerToCache,
  getListenerCountKey,
  getStudioListenersKey,
  removeStudioListenerFromCache,
  updateStudioListenerCount,
} from '@/data/studios/studioListeners';
import { decide } from '@/data/studios/studioOrder';
import { cacheStudio, getCachedStudio, getStudioKey, updateStudioInCache } from '@/data/studios/studioRecord';

const studio = (id: string, fields: Partial<StudioRecord> = {}) =>
  ({ id, bio: '', timeBreaked: null, isEnded: false, ...fields }) as StudioRecord;

let queryClient: QueryClient;
beforeEach(() => {
  queryClient = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
  for (const id of ['s1', 's2', 'demo']) queryClient.setQueryData(getStudioKey(id), { data: studio(id) });
});

test("a patch reaches the record, the user's open studios and the live count, where they are cached", () => {
  queryClient.setQueryData(MY_CURRENT_STUDIOS_KEY, { upcoming: [{ id: 's1' }, { id: 's2' }], other: 1 });
  queryClient.setQueryData(getListenerCountKey('s1', false), { data: 3 });
  updateStudioInCache({ queryClient, studioId: 's1', studio: { isEnded: true, listenerCount: 0 } });
  updateStudioInCache({ queryClient, studioId: 's2', studio: { listenerCount: 5 } });
  expect(getCachedStudio(queryClient, 's1')).toMatchObject({ id: 's1', isEnded: true });
  expect(queryClient.getQueryData(MY_CURRENT_STUDIOS_KEY)).toMatchObject({
    upcoming: [
      { id: 's1', isEnded: true },
      { id: 's2', listenerCount: 5 },
    ],
    other: 1,
  });
  expect(queryClient.getQueryData(getListenerCountKey('s1', false))).toEqual({ data: 0 });
  expect(queryClient.getQueryData(getListenerCountKey('s2', false))).toBeUndefined();
});

test('a slow read reverts neither a break nor an end nor a declined next studio', async () => {
  const change = (fields: Partial<StudioRecord>) =>
    updateStudioInCache({
      queryClient,
      studioId: 's1',
      studio: decide(getCachedStudio(queryClient, 's1'), fields),
    });
  const read = (fields: Partial<StudioRecord>, meanwhile?: () => void) =>
    cacheStudio(queryClient, 's1', async () => {
      meanwhile?.();
      return studio('s1', fields);
    });
  const timeBreaked = new Date();
  await read({ bio: 'new' }, () => change({ timeBreaked, activeXpBoosts: [] }));
  expect(getCachedStudio(queryClient, 's1')).toMatchObject({ bio: 'new', timeBreaked, activeXpBoosts: [] });
  await read({});
  expect(getCachedStudio(queryClient, 's1')?.timeBreaked).toBeNull();
  change({ isEnded: true, nextStudioId: undefined });
  await read({ isEnded: true, nextStudioId: 's2' });
  expect(getCachedStudio(queryClient, 's1')).toMatchObject({ isEnded: true, nextStudioId: undefined });
});

test('listeners are marked in every list of their studio, and only there', () => {
  const key = (studioId: string, limit: number) => getStudioListenersKey({ studioId, limit });
  const listener = (uid: string) => ({ uid, isEnded: false }) as StudioListener;
  for (const listKey of [key('s1', 10), key('s1', 50), key('s2', 10)]) {
    queryClient.setQueryData(listKey, {
      pages: [{ data: [listener('a')] }, { data: [listener('b')] }],
      pageParams: [],
    });
  }
  const present = (listKey: ReturnType<typeof key>) =>
    queryClient
      .getQueryData<{ pages: { data: StudioListener[] }[] }>(listKey)
      ?.pages.flatMap(({ data }) => data.map(({ uid, isEnded }) => (isEnded ? `(${uid})` : uid)));

  removeStudioListenerFromCache({ queryClient, studioId: 's1', listenerId: 'b' });
  addStudioListenerToCache({ queryClient, studioId: 's1', listener: listener('c') });
  expect([present(key('s1', 10)), present(key('s1', 50))]).toEqual([
    ['c', 'a', '(b)'],
    ['c', 'a', '(b)'],
  ]);
  addStudioListenerToCache({ queryClient, studioId: 's1', listener: listener('b') });
  expect(present(key('s1', 10))).toEqual(['c', 'a', 'b']);
  expect(present(key('s2', 10))).toEqual(['a', 'b']);

  updateStudioListenerCount({ queryClient, studioId: 's1', countDelta: -1 });
  expect(queryClient.getQueryData(getListenerCountKey('s1', false))).toBeUndefined();

  invalidateEndingStudioData({ queryClient, studioId: 's1' });
  expect(present(key('s1', 10))).toBeUndefined();
  expect(present(key('s2', 10))).toEqual(['a', 'b']);
  expect(getCachedStudio(queryClient, 's1')).toBeDefined();
});
