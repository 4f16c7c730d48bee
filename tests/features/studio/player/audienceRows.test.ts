import type { StudioListener } from '@/data/studios/contract/StudioListener';
import { getAudienceRows } from '@/features/studio/player/sheets/audience/getAudienceRows';

const listener = (uid: string, boostsGivenCount = 0, isEnded = false) =>
  ({ uid, boostsGivenCount, isEnded }) as StudioListener;

const audience = {
  listeners: [] as StudioListener[],
  isWhole: true,
  hasFailed: false,
  friends: [
    { uid: 'player', name: 'Ida' },
    { uid: 'bo', name: ' Bo Åkerblom' },
    { uid: 'nameless' },
    { uid: 'blocked', name: 'Bob', isBlocked: true },
  ],
  hasMoreFriends: false,
  authorId: 'player',
  isMine: true,
  isSearching: false,
  search: '',
};
const keysOf = (change: Partial<typeof audience>) =>
  getAudienceRows({ ...audience, ...change }).map(({ key }) => key);

const INVITATIONS = ['search-friends-header', 'invite-bo', 'invite-nameless'];

test('the most generous listeners come first, former ones are listed separately, and friends follow', () => {
  const listeners = [
    listener('a'),
    listener('b', 2),
    listener('c'),
    listener('d', 5, true),
    listener('player'),
  ];
  expect(keysOf({ listeners })).toEqual([
    ...['listener-b', 'listener-a', 'listener-c', 'dropped-by-header', 'listener-d'],
    ...INVITATIONS,
  ]);
});

test('an audience counts as empty only once it has loaded', () => {
  expect(keysOf({})).toEqual(['empty-audience', ...INVITATIONS]);
  expect(keysOf({ isMine: false })).toEqual(INVITATIONS);
  const unread = { isWhole: false, friends: undefined };
  expect(keysOf(unread)).toEqual(['loading']);
  expect(keysOf({ ...unread, hasFailed: true })).toEqual([]);
});

test('a search shows only friends, by any part of their names and without accents', () => {
  const search = { listeners: [listener('a')], isSearching: true };
  expect(keysOf({ ...search, search: ' AKER ' })).toEqual(['search-friends-header', 'invite-bo']);
  expect(keysOf({ ...search, search: 'bob' })).toEqual(['search-friends-header', 'invite-empty-state']);
  expect(keysOf({ ...search, search: 'bob', hasMoreFriends: true })).toEqual([
    'search-friends-header',
    'loading',
  ]);
});
