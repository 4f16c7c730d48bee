import { NOTIF_TYPE } from '@/data/news/contract/notifications';
import type { SearchHit } from '@/platform/search/Search';
import { type Device, device, NOON, signIn, start } from './support/device';

const LISTS = ['following', 'followers', 'friends'] as const;

/** Reads the lists of a user, and checks that the stored counts match them. */
async function lists({ database, uid }: Device & { uid: string }, among: readonly string[]) {
  const { data } = await database.get(`users/${uid}`);
  const entries = LISTS.map(async (list) => {
    const { documents } = await database.query({ collection: `users/${uid}/${list}` });
    expect(data?.[list === 'following' ? 'followingCount' : `${list.slice(0, -1)}Count`]).toBe(
      documents.length,
    );
    return [list, documents.map(({ id }) => id).filter((id) => among.includes(id))];
  });
  return Object.fromEntries(await Promise.all(entries));
}

const relation = async (own: Device, other: string) => {
  const { users } = await own.call<{ users: Record<string, object> }>('http-getUsers', { userIds: [other] });
  return users[other];
};

async function finds({ call, connection }: Device, query: string) {
  const { users } = await call<Record<string, { token: string }>>('http-getAlgoliaToken', {
    indices: ['users'],
  });
  const hits = await connection.post<SearchHit[]>('/search', { index: 'users', key: users?.token, query });
  return hits.map(({ objectID }) => objectID);
}

/** Two accounts who have never met. */
async function twoStrangers() {
  const { url } = await start();
  const join = async (name: string) => {
    const own = device(url);
    const { user } = await own.auth.createAccount(`${name}@home.example`, 'practice');
    await own.database.set(`users/${user.uid}`, {
      name,
      createdAt: new Date(NOON),
      isTeacher: false,
      timeZone: 'Asia/Tokyo',
      onboardingJourney: [{ type: 'ONBOARDING' }],
    });
    return { ...own, uid: user.uid };
  };
  return { url, ann: await join('ann'), ben: await join('ben') };
}

test('following, blocking and unblocking keep both people’s lists, counts and flags right', async () => {
  const { ann, ben } = await twoStrangers();
  const both = [ann.uid, ben.uid];
  const follow = (from: typeof ann, to: typeof ann) =>
    from.database.set(`users/${from.uid}/following/${to.uid}`, { timeCreated: new Date() });
  const notices = async (own: typeof ann) => {
    const { documents } = await own.database.query({ collection: `users/${own.uid}/notifications` });
    return documents.map(({ data }) => [data.notificationType, data.author]);
  };

  await ann.database.update(`users/${ann.uid}`, { isFriendEnabled: true });
  await follow(ann, ben);
  expect(await lists(ann, both)).toEqual({ following: [ben.uid], followers: [], friends: [] });
  expect(await lists(ben, both)).toEqual({ following: [], followers: [ann.uid], friends: [] });
  expect(await relation(ann, ben.uid)).toMatchObject({ isFollowing: true, isFollower: false, isAlert: true });
  // Follows again, from a device with an outdated cache.
  await follow(ann, ben);
  expect(await relation(ann, ben.uid)).toMatchObject({ isAlert: true });
  expect(await notices(ben)).toEqual([[NOTIF_TYPE.follow.id, { id: ann.uid }]]);

  await follow(ben, ann);
  expect(await lists(ann, both)).toEqual({
    following: [ben.uid],
    followers: [ben.uid],
    friends: [ben.uid],
  });
  expect(await relation(ben, ann.uid)).toMatchObject({ isFollowing: true, isFollower: true, isAlert: false });
  expect(await notices(ann)).toEqual([[NOTIF_TYPE.friend.id, { id: ben.uid }]]);

  const nobody = { following: [], followers: [], friends: [] };
  await ann.database.set(`users/${ann.uid}/blocked/${ben.uid}`, { timeCreated: new Date() });
  expect(await lists(ann, both)).toEqual(nobody);
  expect(await lists(ben, both)).toEqual(nobody);
  expect(await relation(ann, ben.uid)).toMatchObject({
    isBlocked: true,
    isFollowing: false,
    isFollower: false,
  });
  expect(await relation(ben, ann.uid)).toMatchObject({ isRedacted: true, isBlocked: false });
  expect(await finds(ben, 'ann')).not.toContain(ann.uid);
  expect(await finds(ann, 'ben')).toContain(ben.uid);
  expect((await ann.database.get(`users/${ann.uid}`)).data?.blocklist).toEqual([ben.uid]);
  await expect(follow(ben, ann)).rejects.toMatchObject({ code: 'permission-denied' });

  await ann.database.delete(`users/${ann.uid}/blocked/${ben.uid}`);
  expect(await relation(ben, ann.uid)).not.toHaveProperty('isRedacted');
  expect(await finds(ben, 'ann')).toContain(ann.uid);
  expect((await ann.database.get(`users/${ann.uid}`)).data?.blocklist).toEqual([]);
  await follow(ben, ann);
  expect(await lists(ann, both)).toEqual({ ...nobody, followers: [ben.uid] });
});

test('followers are alerted when a player goes live and see what was played, before they followed too, but not for a private studio', async () => {
  const { ann, ben } = await twoStrangers();
  await ann.database.set(`users/${ann.uid}/following/${ben.uid}`, { timeCreated: new Date() });
  // The switch counts for people whom the user followed before, too.
  await ann.database.update(`users/${ann.uid}`, { isFriendEnabled: true, isPushEnabled: true });
  expect(await relation(ann, ben.uid)).toMatchObject({ isAlert: true });
  const play = async (isPrivate: boolean) => {
    const act = (request: object) =>
      ben.call<{ studio: { id: string } }>('http-postStudioAction', {
        bio: '',
        currentSongId: '',
        ...request,
      });
    const { studio } = await act({ action: 'create', isPrivate });
    for (let minute = 0; minute < 5; minute++) {
      await ben.control('clock', { ahead: 60_000 });
      await act({ action: 'ping', studioId: studio.id });
    }
    await act({ action: 'end', studioId: studio.id, endReason: 'user-ended' });
    await ben.control('clock', { ahead: 2000 });
    return studio.id;
  };
  await play(true);
  const studioId = await play(false);

  const { outbox } = await ann.control<{ outbox: { to: string; link?: string }[] }>('received');
  expect(outbox.filter(({ to }) => to === ann.uid).map(({ link }) => link)).toEqual([
    `virel://studios/${studioId}`,
  ]);
  const readFeed = async () => {
    const feed = await ann.database.query({ collection: `users/${ann.uid}/user_activity_notifications` });
    return feed.documents.map(({ id, data }) => ({ id, data }));
  };
  const feed = await readFeed();
  expect(feed.map(({ data }) => data)).toMatchObject([
    { type: 'studio-play', userId: ben.uid, metadata: { studioId, totalMinutes: 5, xp: 2 } },
  ]);
  await ann.database.delete(`users/${ann.uid}/following/${ben.uid}`);
  expect(await readFeed()).toEqual([]);
  await ben.control('clock', { ahead: 60_000 });
  await ann.database.set(`users/${ann.uid}/following/${ben.uid}`, { timeCreated: new Date() });
  expect(await readFeed()).toEqual(feed);
});

test("an invitation connects neither people with a block between them nor an account that isn't new", async () => {
  const { url, ann, ben } = await twoStrangers();
  await ben.database.set(`users/${ben.uid}/blocked/${ann.uid}`, {});
  await ann.database.update(`users/${ann.uid}`, { invitedUser: ben.uid });
  const hannah = await signIn(url, 'hannah');
  await hannah.database.update('users/hannah', { invitedUser: ben.uid });
  for (const list of ['following', 'followers']) {
    const { documents } = await ben.database.query({ collection: `users/${ben.uid}/${list}` });
    expect(documents).toEqual([]);
  }
});

test('an invited new user and the inviter become friends, once', async () => {
  const { url, ann, ben } = await twoStrangers();
  await ann.database.update(`users/${ann.uid}`, { invitedUser: ben.uid });
  expect(await lists(ann, [ben.uid])).toEqual({
    following: [ben.uid],
    followers: [ben.uid],
    friends: [ben.uid],
  });
  expect((await ben.database.get(`users/${ben.uid}`)).data).toMatchObject({ xpCount: 50, invitedCount: 1 });
  const { documents } = await ben.database.query({ collection: `users/${ben.uid}/notifications` });
  expect(documents.map(({ data }) => data.notificationType)).toEqual([NOTIF_TYPE.invite.id]);
  for (const inviter of ['selma', '', ann.uid]) {
    await expect(ann.database.update(`users/${ann.uid}`, { invitedUser: inviter })).rejects.toMatchObject({
      code: 'permission-denied',
    });
  }

  const selma = await signIn(url, 'selma');
  const { documents: groups } = await selma.database.query({
    collection: 'groups',
    where: [['isPublic', '==', true]],
  });
  for (const group of groups.slice(0, 2)) {
    await ann.database.update(`users/${ann.uid}`, { invitedGroup: group.id });
    const after = await ann.database.get(`groups/${group.id}`);
    expect(after.data?.memberCount).toBe(Number(group.data.memberCount) + 1);
    expect((await ann.database.get(`users/${ann.uid}/user_groups/${group.id}`)).data?.name).toBe(
      group.data.name,
    );
  }
});

test('a user’s time zone determines their offset from UTC, which is positive in the west', async () => {
  const { ann } = await twoStrangers();
  const offset = async () => (await ann.database.get(`users/${ann.uid}`)).data?.userTimeOffset;
  expect(await offset()).toBe(-9 * 3_600_000);
  await ann.database.update(`users/${ann.uid}`, { timeZone: 'America/New_York' });
  expect(await offset()).toBe(4 * 3_600_000);
});
