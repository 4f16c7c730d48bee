import { act, waitFor } from '@testing-library/react-native';
import { fillRows } from '@/data/cache/fillRows';
import { flattenPages } from '@/data/cache/flattenPages';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { toCursorPage } from '@/data/cache/toCursorPage';
import { useVirelQuery } from '@/data/cache/useVirelQuery';
import { MY_GROUPS_KEY } from '@/data/groups/groupLists';
import { getGroupKey, useGroupQuery } from '@/data/groups/groupRecord';
import { useUsersFollowQuery } from '@/data/users/follows';
import { MINUTE } from '@/format/durations';
import { answerUsers, startData } from '../support/startData';

test('a list ends with a read that finds nothing, not with a short or an emptied page', async () => {
  const followers = ['a', 'b', 'c', 'd', 'e'];
  const { call, render } = startData(
    Object.fromEntries(
      followers.map((id, index) => [`users/u/followers/${id}`, { timeCreated: new Date(index) }]),
    ),
  );
  call.mockImplementation(answerUsers('b', 'c', 'd'));
  const { result } = render(() =>
    useUsersFollowQuery({ args: { userId: 'u', followType: 'followers', limit: 2 } }),
  );
  await waitFor(() => expect(result.current.isSuccess).toBe(true));
  let list = result.current;
  while (list.hasNextPage) list = await act(() => result.current.fetchNextPage());
  expect(list.data?.pages.map(({ data }) => data.length)).toEqual([1, 0, 1, 0]);
  expect(flattenPages(list.data).map(({ uid }) => uid)).toEqual(['a', 'e']);
  // One call for each page that had rows.
  expect(call).toHaveBeenCalledTimes(3);
});

test('rows are filled with users, then groups, then reactions, in one call each', async () => {
  const { call } = startData();
  call.mockImplementation(async (name: string) =>
    name === 'http-getUsers'
      ? { users: { ana: { name: 'Ana', id: 'other', uid: 'x', xpCount: 30.5 }, ben: null } }
      : name === 'http-getGroups'
        ? { groups: { trio: { name: 'Trio', lastMessageTime: null, timeCreated: '2026-01-02T00:00:00Z' } } }
        : { studios: { s1: { reactionCount: 4 } } },
  );

  await expect(
    fillRows([
      { id: '1', uid: 'ana', authorId: 'ana', studioId: 's1' },
      { id: '2', uid: 'ben' },
      { id: '3', name: 'nobody' },
    ]),
  ).resolves.toEqual([
    {
      id: '1',
      uid: 'ana',
      authorId: 'ana',
      name: 'Ana',
      xpCount: 305,
      author: expect.objectContaining({ name: 'Ana', uid: 'ana' }),
      studioId: 's1',
      reactionCount: 4,
    },
  ]);
  expect(call.mock.calls.map(([name]) => name)).toEqual(['http-getUsers', 'http-getStudioReactions']);

  // A group's row opens by its id. An empty group has no last message, or it would look unread for ever.
  await expect(
    fillRows([{ authorId: 'ben', groupId: 'trio' }, { authorId: 'ben' }, { authorId: 'ana' }]),
  ).resolves.toEqual([
    expect.objectContaining({
      id: 'trio',
      name: 'Trio',
      lastMessageTime: undefined,
      timeCreated: new Date('2026-01-02T00:00:00Z'),
      author: { uid: 'ben' },
    }),
  ]);
});

test('the first known field decides how a page is read', () => {
  expect(toCursorPage({ songs: [], data: [{ id: 1 }], nextCursor: 'c' })).toEqual({
    data: [],
    nextCursor: 'c',
  });
  expect(toCursorPage({})).toEqual({ data: [] });
  expect(
    toCursorPage({
      studios: [{ id: 's1', authorId: 'ana', name: 'Ana', authorBio: 'Cellist', bio: 'Scales' }],
    }).data,
  ).toEqual([
    expect.objectContaining({
      id: 's1',
      bio: 'Scales',
      author: expect.objectContaining({ uid: 'ana', name: 'Ana', bio: 'Cellist' }),
    }),
  ]);
  expect(toCursorPage({ recordings: [{ recordingId: 'r1', mediaUrl: 'clip' }] })).toEqual({
    data: [expect.objectContaining({ id: 'r1', uri: 'clip', passage: '', instrument: 'music' })],
    passages: [],
  });
});

test('the caller’s options win over the cache policy; only "false" stops a query', async () => {
  const { render } = startData();
  const read = jest.fn(async () => 1);
  const key = getQueryKey(['app', 'status']);
  const { result, rerender } = render(
    ({ enabled }: { enabled?: boolean }) => useVirelQuery(key, read, { enabled, staleTime: 0 }),
    { enabled: false },
  );
  expect(result.current.fetchStatus).toBe('idle');
  rerender({ enabled: undefined });
  await waitFor(() => expect(result.current.data).toBe(1));
  expect(result.current.isStale).toBe(true);
});

test("a detail page begins with a list's row, and reads its own record if the list is old", async () => {
  const { queryClient, render } = startData({ 'groups/trio': { name: 'Trio con brio' } });
  const list = { pages: [{ data: [{ id: 'trio', name: 'Trio' }] }], pageParams: [undefined] };
  const open = () => render(() => useGroupQuery({ args: { groupId: 'trio' } }).data?.data.name).result;
  queryClient.setQueryData(MY_GROUPS_KEY, list);
  const fresh = open();
  await act(async () => undefined);
  expect(fresh.current).toBe('Trio');

  queryClient.removeQueries({ queryKey: getGroupKey('trio') });
  queryClient.setQueryData(MY_GROUPS_KEY, list, { updatedAt: Date.now() - 2 * MINUTE });
  const old = open();
  expect(old.current).toBe('Trio');
  await waitFor(() => expect(old.current).toBe('Trio con brio'));
});
