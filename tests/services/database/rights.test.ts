/*
 * Checks who may read, list, query and change documents, by making the same attempt as five
 * different people and comparing the names of those who succeed. The helper allowed runs an
 * attempt for each of them on a newly filled store and joins the names with spaces, so the tables
 * can state rights as plain strings. These strings have to keep the order of PEOPLE. Reads and
 * queries are tried directly, while writes are first planned by the store and the planned changes
 * are then checked.
 */
import type { Filter } from '@/platform/database/Database';
import { Clock } from '../../../services/Clock';
import { DocumentStore } from '../../../services/database/DocumentStore';
import { checkWrite, queryDocuments, readDocument } from '../../../services/database/rights';

/** "owner" has an account, a studio and a group. "guest" is admitted to all, "banned" is blocked in all. */
const PEOPLE = ['nobody', 'stranger', 'banned', 'guest', 'owner'];
const ALL = PEOPLE.join(' ');
const SIGNED_IN = 'stranger banned guest owner';

const studio = {
  authorId: 'owner',
  tag: 'harp',
  isEnded: false,
  isPrivate: false,
  bio: 'Fauré',
};
const group = { authorId: 'owner', isPublic: true };

/**
 * Rights depend on the other documents stored here: a blocked entry shuts a person out, and a
 * member entry, an invite or an invites list lets one in. Adding or removing such an entry can
 * therefore change the expected names in many rows of the tables below.
 */
const DOCUMENTS: Record<string, object> = {
  'users/owner': { name: 'Owner', email: 'owner@virel.example' },
  'users_public/owner': { name: 'Owner' },
  'users/owner/blocked/banned': {},
  'users/owner/followers/guest': {},
  'users/owner/notifications/one': { isNew: true },
  'users/owner/user_groups/open': { isPublic: true },
  'users/owner/user_groups/closed': { isPublic: false },
  'users/owner/user_journals/open': { journal: 'Slower' },
  'users/owner/user_metadata/device': {},
  'users/owner/user_songs/one': { playCount: 3 },
  'users/owner/user_studios_listened/open': {},
  'users/owner/user_studios_played/closed': { isPrivate: true, totalMinutes: 20 },
  'studios/open': studio,
  'studios/open/listeners/guest': { isEnded: false },
  'studios/closed': { ...studio, isPrivate: true, invites: ['guest'] },
  'studios/closed/listeners/owner': {},
  'studios/closed/studio_songs/one': {},
  'studios_live/open': { isPrivate: false, invites: [] },
  'studios_live/closed': { isPrivate: true, invites: ['guest'] },
  'groups/open': group,
  'groups/open/group_members/guest': {},
  'groups/open/group_blocked/banned': {},
  'groups/closed': { ...group, isPublic: false },
  'groups/closed/group_members/owner': { isAdmin: true },
  'groups/closed/group_members/guest': {},
  'groups/closed/group_blocked/banned': {},
  'groups/closed/group_invites/stranger': {},
  'groups/closed/group_messages/one': {},
  'songs/lullaby': { source: 'user/guest' },
  'songs/one/song_posts/one': { authorId: 'owner', upvoteCount: 1 },
  'songs/one/song_posts/one/votes/guest': { vote: 1 },
  'reports/one': { reporterId: 'guest', body: 'Spam' },
  'repairs/done': { authorId: 'guest', isApproved: true },
  'accounts/owner': { password: 'hash' },
  'inventories/owner': { TOKEN: 5 },
  'users/owner/kept_replies/one': { reply: '{}' },
};

function makeStore(): DocumentStore {
  const store = new DocumentStore(new Clock());
  // The copy keeps the store from holding the shared studio and group objects themselves.
  for (const [path, data] of Object.entries(DOCUMENTS)) store.set(path, { ...data });
  return store;
}

/** The people whose attempt is not refused. */
const allowed = (attempt: (store: DocumentStore, uid: string | null) => unknown): string => {
  // One store serves all five people in turn, so an attempt must not leave changes that alter the
  // next person's result. The one update made in an attempt below sets the same value each time.
  const store = makeStore();
  return PEOPLE.filter((person) => {
    try {
      // Any result except undefined counts as allowed, even null, which is why the attempts to
      // write end by returning true. An error of any kind counts as a refusal, so a mistyped path
      // can look like a missing right.
      return attempt(store, person === 'nobody' ? null : person) !== undefined;
    } catch {
      return false;
    }
  }).join(' ');
};

test('each document and list can be read only by the right people', () => {
  // What lies below a studio or group follows its access: "banned" is kept out of the open studio
  // and its listeners, and the closed one also requires an invite. In studios_live the closed
  // entry names no author, so its invites list decides and even "owner" is left out. The document
  // of a closed group can be read by everyone, but its messages only by members.
  const readers: Record<string, string> = {
    'users/owner': 'owner',
    'users_public/owner': ALL,
    'users/owner/blocked/banned': 'owner',
    'users/owner/followers/guest': SIGNED_IN,
    'users/owner/notifications/one': 'owner',
    'users/owner/user_groups/open': SIGNED_IN,
    'users/owner/user_groups/closed': 'owner',
    'users/owner/user_journals/open': 'owner',
    'users/owner/user_metadata/device': 'owner',
    'users/owner/kept_replies/one': '',
    'users/owner/user_songs/one': SIGNED_IN,
    'users/owner/user_studios_listened/open': 'owner',
    'users/owner/user_studios_played/closed': SIGNED_IN,
    'studios/open': 'stranger guest owner',
    'studios/open/listeners/guest': 'stranger guest owner',
    'studios/closed': 'guest owner',
    'studios/closed/listeners/owner': 'guest owner',
    'studios/closed/studio_songs/one': 'guest owner',
    'studios_live/open': SIGNED_IN,
    'studios_live/closed': 'guest',
    'groups/open': ALL,
    'groups/closed': ALL,
    'groups/open/group_members/guest': 'stranger guest owner',
    'groups/closed/group_members/guest': 'guest owner',
    'groups/closed/group_blocked/banned': 'banned owner',
    'groups/closed/group_invites/stranger': 'stranger guest owner',
    'groups/closed/group_messages/one': 'guest owner',
    'songs/one/song_posts/one': SIGNED_IN,
    'songs/one/song_posts/one/votes/guest': '',
    'accounts/owner': '',
    'inventories/owner': '',
  };
  const found = Object.keys(readers).map((path) => [
    path,
    allowed((store, uid) => readDocument(store, uid, path)),
  ]);
  expect(Object.fromEntries(found)).toEqual(readers);

  // The right to list can be narrower than the right to read. For example, "banned" may read the
  // entry about their own block in the closed group, but only "owner" may list all such entries.
  const listers: Record<string, string> = {
    users: '',
    users_public: SIGNED_IN,
    studios: '',
    groups: '',
    'users/owner/notifications': 'owner',
    'studios/closed/listeners': 'guest owner',
    'groups/open/group_members': 'stranger guest owner',
    'groups/closed/group_members': 'guest owner',
    'groups/closed/group_blocked': 'owner',
    accounts: '',
  };
  const lists = Object.keys(listers).map((collection) => [
    collection,
    allowed((store, uid) => queryDocuments(store, uid, { collection })),
  ]);
  expect(Object.fromEntries(lists)).toEqual(listers);
});

test('a query is refused unless it names what keeps documents of others out of it', () => {
  const readers = (collection: string, ...where: Filter[]) =>
    allowed((store, uid) => queryDocuments(store, uid, { collection, where }));
  const isPublic = ['isPublic', '==', true] as const;
  // The rules look at the query and not at what it would find. Without a condition on isPublic the
  // result could include links to private groups, so only the owner may ask. Others have to name
  // the condition, which may stand beside further ones.
  expect(readers('users/owner/user_groups')).toBe('owner');
  expect(readers('users/owner/user_groups', ['isPublic', '==', false])).toBe('owner');
  expect(readers('users/owner/user_groups', ['name', '==', 'Trio'], isPublic)).toBe(SIGNED_IN);

  // The id of a private group opens it, so only its links may tell it.
  expect(readers('groups', ['isPublic', '==', false])).toBe('');
  expect(readers('groups', isPublic)).toBe(SIGNED_IN);

  expect(readers('studios_live')).toBe('');
  expect(readers('studios_live', ['isPrivate', '==', true])).toBe('');
  expect(readers('studios_live', ['isPrivate', '==', false])).toBe(SIGNED_IN);
  // A private studio can be found by asking for those whose invites contain the person who asks.
  // The value here is "guest", so the same query is refused for anybody else.
  expect(readers('studios_live', ['isPrivate', '==', true], ['invites', 'array-contains', 'guest'])).toBe(
    'guest',
  );
});

test('people can change only what they are allowed to', () => {
  // A row without data stands for a deletion; the loop below turns it into a write of that kind.
  const remove = undefined;
  // A single forbidden field refuses the whole write: the owner may change the bio, but not
  // together with xpCount. The present state counts as well: the closed studio may be made public,
  // but the open one may not be made private. A follower writes to their own "following" list, and
  // not if the owner has blocked them.
  const writers: [path: string, data: object | undefined, writers: string][] = [
    ['users/owner', { bio: 'Chopin', goalCount: 5 }, 'owner'],
    ['users/owner', { role: 'VIREL_ADMIN' }, ''],
    ['users/owner', { bio: 'Ravel', xpCount: 99_999 }, ''],
    ['users/owner', { invitations: 50 }, ''],
    ['users/owner', remove, ''],
    ['users/owner/following/guest', {}, ''],
    ['users/guest/following/owner', {}, 'guest'],
    ['users/banned/following/owner', {}, ''],
    ['users/stranger/following/stranger', {}, ''],
    ['users/owner/followers/stranger', {}, ''],
    ['users/owner/blocked/stranger', {}, 'owner'],
    ['users/owner/notifications/one', { isNew: false }, 'owner'],
    ['users/owner/notifications/two', { isNew: true }, ''],
    ['users/owner/user_metadata/device', { appVersion: '1.0.0' }, 'owner'],
    ['users/owner/user_songs/one', { isRemoved: true }, 'owner'],
    ['users/owner/user_songs/one', { totalMinutes: 99_999 }, ''],
    ['users/owner/user_journals/open', { journal: 'Faster' }, 'owner'],
    ['users_public/owner', { name: 'Ravel' }, ''],
    ['studios/open', { isFocus: true }, 'owner'],
    ['studios/open', { isEnded: true }, ''],
    ['studios/open', { isPrivate: true }, ''],
    ['studios/closed', { isPrivate: false }, 'owner'],
    ['studios/closed', { isPrivate: true, isFocus: true }, 'owner'],
    ['studios/open', { currentSongId: 'any/thing' }, ''],
    ['studios/open', { totalPracticeDuration: 99_999_999 }, ''],
    ['studios/open/listeners/guest', { reaction: '🔥' }, 'guest'],
    ['studios/open/studio_songs/new', { name: 'Sicilienne' }, 'owner'],
    ['studios/open/studio_songs/lullaby', { name: 'Lullaby' }, ''], // only its maker plays it in a studio
    ['studios/closed/studio_songs/one', remove, ''],
    ['groups/closed', { name: 'Quartet' }, 'owner'],
    ['groups/closed/group_members/guest', { isAlert: true }, 'guest'],
    ['groups/closed/group_members/guest', { isAdmin: true }, ''],
    ['groups/closed/group_members/stranger', {}, ''],
    ['groups/closed/group_invites/stranger', { isAccepted: true }, 'stranger'],
    ['songs/one/song_posts/one', { upvoteCount: 99 }, ''],
    ['inventories/owner', { TOKEN: 9999 }, ''],
    ['reports/new', { reporterId: 'stranger' }, 'stranger'],
    ['reports/one', { reporterId: 'guest', body: 'Sells strings' }, 'guest'],
    ['reports/one', { reporterId: 'stranger' }, ''],
    ['repairs/new', { authorId: 'stranger', isApproved: false }, 'stranger'],
    ['repairs/done', { authorId: 'guest', isApproved: false }, ''],
    ['repairs/new', { authorId: 'stranger', isApproved: true }, ''],
  ];
  const found = writers.map(([path, data]) => [
    path,
    data,
    allowed((store, uid) => {
      // Merging lets a row name only the fields that it changes. Without it, the set would replace
      // the document, and fields such as authorId would be missing from the result.
      const write = data
        ? { kind: 'set' as const, path, data: { ...data }, merge: true }
        : { kind: 'delete' as const, path };
      // checkWrite throws at the first change that it refuses, so the attempt returns true only if
      // every change has passed.
      for (const change of store.plan([write])) checkWrite(store, uid, change);
      return true;
    }),
  ]);
  expect(found).toEqual(writers);
});

test('an invite code can be stored only together with its cost to the author', () => {
  const code = { author: 'users/owner', isAccepted: false };
  const add = (id: string) => ({ kind: 'set' as const, path: `invitations/${id}`, data: { ...code } });
  // The number is the new balance and not the price. Starting from 2, pay(1) pays for one code and
  // pay(2) pays nothing.
  const pay = (invitations: number) => ({
    kind: 'update' as const,
    path: 'users/owner',
    data: { invitations },
  });
  const whoMay = (...writes: (ReturnType<typeof add> | ReturnType<typeof pay>)[]) =>
    allowed((store, uid) => {
      // Sets a known balance first, so the planned payment is compared with 2 for each person.
      store.update('users/owner', { invitations: 2 });
      const changes = store.plan(writes);
      // The full list goes along with each change, because a new code can be judged only by the
      // payment that is made in the same commit.
      for (const change of changes) checkWrite(store, uid, change, changes);
      return true;
    });
  // One code together with the step from 2 to 1 passes, and only for the author whose balance
  // pays. The cases below are refused: no payment, two codes for one step, and a balance that
  // stays at 2.
  expect(whoMay(add('one'), pay(1))).toBe('owner');
  expect(whoMay(add('one'))).toBe('');
  expect(whoMay(add('one'), add('two'), pay(1))).toBe('');
  expect(whoMay(add('one'), pay(2))).toBe('');
});
