import { act, waitFor } from '@testing-library/react-native';
import { flattenPages } from '@/data/cache/flattenPages';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { toCursorPage } from '@/data/cache/toCursorPage';
import { useVirelQuery } from '@/data/cache/useVirelQuery';
import { useMyGroupInvitesQuery } from '@/data/groups/groupInvites';
import { MY_GROUPS_KEY } from '@/data/groups/groupLists';
import { getGroupKey, useGroupQuery } from '@/data/groups/groupRecord';
import { useUsersFollowQuery } from '@/data/users/follows';
import { fillUsers } from '@/data/users/usersById';
import { MINUTE } from '@/format/durations';
import { answerUsers, startData } from '../support/startData';

test('a list ends with a read that finds nothing, not with a short or filtered page', async () => {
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

test('rows get their people in one call, and are dropped if the account is gone', async () => {
  const { call } = startData();
  call.mockResolvedValue({ users: { ana: { name: 'Ana', id: 'other', uid: 'x' }, ben: null } });
  const rows = [
    { id: '1', uid: 'ana' },
    { id: '2', uid: 'ben' },
    { id: '3', uid: '' },
    { id: '4', uid: 'ana' },
  ];
  await expect(fillUsers(rows)).resolves.toMatchObject([
    { id: '1', uid: 'ana', name: 'Ana' },
    { id: '4', uid: 'ana', name: 'Ana' },
  ]);
  expect(call.mock.calls).toEqual([['http-getUsers', { userIds: ['ana', 'ben'] }]]);
  // A system message has no sender. Refetched alone, it must not be dropped.
  await expect(fillUsers([{ id: '3', uid: '' }])).resolves.toEqual([{ id: '3', uid: '' }]);
});

test('an invitation shows its group and inviter, and is kept if only the inviter is gone', async () => {
  const invitation = (invitedBy: string, day: number) => ({ invitedBy, timeCreated: new Date(2026, 0, day) });
  const { call, render } = startData({
    'users/me/user_group_invites/trio': invitation('ana', 3),
    'users/me/user_group_invites/duo': invitation('gone', 2),
    'users/me/user_group_invites/deleted': invitation('ana', 1),
  });
  const timeCreated = '2026-01-02T00:00:00Z';
  call.mockImplementation(async (name: string) =>
    name === 'http-getUsers'
      ? { users: { ana: { name: 'Ana' }, gone: null } }
      : {
          groups: {
            trio: { name: 'Trio', authorId: 'ben', lastMessageTime: null, timeCreated },
            duo: { name: 'Duo', authorId: 'ben', timeCreated },
            deleted: null,
          },
        },
  );
  const { result } = render(() => useMyGroupInvitesQuery('me'));
  await waitFor(() => expect(result.current.isSuccess).toBe(true));
  const invites = flattenPages(result.current.data);
  expect(invites.map(({ id, name, author }) => [id, name, author?.name])).toEqual([
    ['trio', 'Trio', 'Ana'],
    ['duo', 'Duo', undefined],
  ]);
  // An empty group has no last message, or it would look unread forever.
  expect(invites[0]).toMatchObject({ lastMessageTime: undefined, timeCreated: new Date(timeCreated) });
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

test('the caller’s options win over the cache policy; only "false" disables a query', async () => {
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

test('a detail page starts with the row of a list, and reads its own record if the list is old', async () => {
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
