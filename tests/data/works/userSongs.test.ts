import { act } from '@testing-library/react-native';
import { services } from '@/base/services';
import { flattenPages } from '@/data/cache/flattenPages';
import { getQueryKey } from '@/data/cache/getQueryKey';
import type { SongRecord } from '@/data/works/contract/SongRecord';
import { useAddToMySongsMutation, useRemoveFromMySongsMutation } from '@/data/works/userSongs';
import { ServiceError } from '@/platform/ServiceError';
import { startData } from '../support/startData';

const ORDERS = ['playCount', 'recent'];
const getKey = (lookupType: string) => getQueryKey(['users', 'userSongs'], { userId: 'me', lookupType });

function start() {
  const started = startData({ 'users/me/user_songs/gavotte': { playCount: 7, isRemoved: false } });
  const { queryClient, render } = started;
  for (const order of ORDERS) {
    const pages = [{ data: [{ id: 'gavotte', totalMinutes: 90 }] }, { data: [{ id: 'scales' }] }];
    queryClient.setQueryData(getKey(order), { pages, pageParams: [undefined, 'a'] });
  }
  const add = render(() => useAddToMySongsMutation()).result.current;
  const remove = render(() => useRemoveFromMySongsMutation()).result.current;
  return {
    ...started,
    add: (song: Parameters<typeof add.mutateAsync>[0]) => act(() => add.mutateAsync(song)),
    remove: (songId: string) => act(() => remove.mutateAsync({ songId }).catch(() => 'refused')),
    library: () => ORDERS.map((order) => flattenPages<SongRecord>(queryClient.getQueryData(getKey(order)))),
  };
}

test('an added work appears once in both orders of the library', async () => {
  const { add, library, call } = start();
  call.mockResolvedValueOnce({ song: { id: 'stored', name: 'Waltz' } });
  await add({ id: 'SP-waltz', name: 'Waltz' });
  call.mockResolvedValueOnce({});
  await add({ id: 'gavotte', name: 'Gavotte' });
  for (const rows of library()) {
    expect(rows.map(({ id }) => id)).toEqual(['gavotte', 'scales', 'stored']);
    expect(rows[0]?.totalMinutes).toBe(90);
    expect(rows[2]).toMatchObject({ composer: '', playCount: 0, timeUpdated: expect.any(Date) });
  }
});

test('a removed work disappears from the library unless the write has failed', async () => {
  const { remove, library, store } = start();
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(services().database, 'transaction').mockRejectedValueOnce(new ServiceError('internal', 'No'));
  expect(await remove('gavotte')).toBe('refused');
  expect(library()[0]).toHaveLength(2);

  await remove('gavotte');
  expect(store.get('users/me/user_songs/gavotte')).toEqual({ playCount: -1, isRemoved: true });
  // An entry that is missing counts as removed.
  await remove('scales');
  expect(library()).toEqual([[], []]);
});
