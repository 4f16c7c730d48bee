import { NOTIFICATION_TYPES_NEW } from '@/data/news/contract/notifications';
import { SEED_ACCOUNTS as accounts } from '../../../services/seed/accounts';
import { playStudios } from '../../../services/seed/playStudios';
import { seedCommunity } from '../../../services/seed/seedCommunity';

const now = new Date('2026-03-01T00:20:00Z'); // a Sunday, just after the start of the new leagues
const documents = seedCommunity(now);

/** Fields that refer to a document, with its collection. */
const REFERENCES: Record<string, string> = {
  uid: 'users',
  uuid: 'users',
  userId: 'users',
  authorId: 'users',
  studioAuthorId: 'users',
  invitedBy: 'users',
  invitedUser: 'users',
  studioId: 'studios',
  currentSongId: 'songs',
  songId: 'songs',
  challengeId: 'challenges',
  currentChallenge: 'challenges',
  groupId: 'groups',
};
/** Subcollections whose documents have the id of the document to which they refer. */
const POINTERS: Record<string, string> = {
  following: 'users',
  followers: 'users',
  friends: 'users',
  invited: 'users',
  listeners: 'users',
  studio_claps: 'users',
  set_users: 'users',
  group_members: 'users',
  group_invites: 'users',
  challenge_members: 'users',
  song_players: 'users',
  user_groups: 'groups',
  user_group_invites: 'groups',
  user_studios_played: 'studios',
  user_studios_listened: 'studios',
  user_songs: 'songs',
  studio_songs: 'songs',
};
/** Collections that have only subcollections. */
const BARE = ['ranks', 'channels'];
const OUTSIDE = new Set(['', 'virel']); // none, and the app's own catalogue

function getReferences(value: unknown): string[] {
  if (typeof value !== 'object' || value === null) return [];
  return Object.entries(value).flatMap(([field, entry]) =>
    typeof entry === 'string' && REFERENCES[field] && !OUTSIDE.has(entry)
      ? [`${REFERENCES[field]}/${entry}`]
      : getReferences(entry),
  );
}

function getMissing(): string[] {
  return Object.entries(documents).flatMap(([path, data]) => {
    const segments = path.split('/');
    const id = segments.at(-1);
    const pointed = data.isStreakSaver ? undefined : POINTERS[segments.at(-2) ?? ''];
    const parent =
      segments.length > 2 && !BARE.includes(segments[0] ?? '') ? [`${segments[0]}/${segments[1]}`] : [];
    return [...parent, ...(pointed ? [`${pointed}/${id}`] : []), ...getReferences(data)]
      .filter((reference) => !(reference in documents))
      .map((reference) => `${path} → ${reference}`);
  });
}

test('every reference in a document exists', () => {
  expect(getMissing()).toEqual([]);
  expect(accounts.filter(({ uid }) => !(`users/${uid}` in documents))).toEqual([]);
});

test('nothing was created in the future', () => {
  const later = Object.entries(documents)
    .filter(([, data]) => data.timeCreated instanceof Date && data.timeCreated > now)
    .map(([path]) => path);
  expect(later).toEqual([]);
});

test('every challenge has a goal, even before it begins', () => {
  const challenges = Object.entries(documents).filter(([path]) => /^challenges\/[^/]+$/.test(path));
  expect(challenges.filter(([, { goalXp, goalMinutes }]) => !goalXp || !goalMinutes)).toEqual([]);
});

test('the same time gives the same community, and a later time the same people, live studios and groups', () => {
  const again = seedCommunity(now);
  expect(again).toEqual(documents);
  const nextMonth = seedCommunity(new Date('2026-04-02T15:00:00Z'));
  expect(Object.keys(nextMonth).filter((path) => /^(users|studios_live|groups)\/[^/]+$/.test(path))).toEqual(
    Object.keys(documents).filter((path) => /^(users|studios_live|groups)\/[^/]+$/.test(path)),
  );
});

test('the works that somebody has played are the same at every hour', () => {
  const getWorks = (hour: number) =>
    playStudios(new Date(Date.UTC(2026, 4, 5, hour))).map(({ id, works }) => [
      id,
      ...works.map((work) => work.id),
    ]);
  expect(getWorks(6)).toEqual(getWorks(20));
});

test('each role has the data for which it exists', () => {
  const getUser = (role: string) => {
    const uid = accounts.find((account) => account.role === role)?.uid;
    return { uid, data: documents[`users/${uid}`] };
  };
  expect(getUser('M').data?.email).toBe('');
  expect(getUser('N').data?.onboardingJourney).toEqual([{ type: 'ONBOARDING' }]);
  expect(getUser('D').data?.isDeleted).toBe(true);
  expect(getUser('A').data?.role).toBe('VIREL_ADMIN');
  const open = Object.values(documents).find(
    (data) => data.authorId === getUser('P').uid && data.isEnded === false,
  );
  expect(open?.timeCreated).toEqual(new Date(now.getTime() - 12 * 60_000));

  const { uid, data } = getUser('S');
  const has = (collection: string) =>
    Object.keys(documents).some((path) => path.startsWith(`users/${uid}/${collection}/`));
  expect(
    ['friends', 'notifications', 'user_groups', 'user_group_invites', 'user_songs', 'invited'].filter(
      (collection) => !has(collection),
    ),
  ).toEqual([]);
  const past = Object.entries(documents).flatMap(([path, row]) =>
    path.startsWith(`users/${uid}/user_studios_played/`) && Number(row.timeCreated) < +now - 14 * 86_400_000
      ? [row]
      : [],
  );
  for (const kind of ['isStreakSaver', 'isSession', 'isPerformance', 'isPrivate']) {
    expect([kind, past.some((row) => row[kind])]).toEqual([kind, true]);
  }
  expect(past.some(({ timeZone }) => timeZone !== data?.timeZone)).toBe(true);
  const feed = Object.entries(documents).flatMap(([path, row]) =>
    path.startsWith(`users/${uid}/user_activity_notifications/`) ? [String(row.type)] : [],
  );
  expect(new Set(feed)).toEqual(
    new Set([
      ...['studio-play', 'studio-listen', 'studio-visit'],
      ...['bouquet-used', 'firework-used', 'potion-used'],
    ]),
  );
  const notices = Object.entries(documents).flatMap(([path, row]) =>
    path.startsWith(`users/${uid}/notifications/`) ? [row.notificationType] : [],
  );
  expect(notices).toEqual(expect.arrayContaining([...NOTIFICATION_TYPES_NEW]));
  const set = `ranks/${data?.rank}/sets/${data?.setId}/set_users/`;
  expect(Object.keys(documents).filter((path) => path.startsWith(set))).toHaveLength(30);
});
