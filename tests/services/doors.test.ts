/*
 * Signs people in on a server that each test starts and checks who may read, write, publish or act
 * on what. Requests take three routes: the database, named functions, and raw messaging or stream
 * calls on a device's connection. Most of the studio checks hang on one table of ways in, which a
 * single function tries in order for one device, so that a list of names shows what is open to
 * that person. The tests rely on people, studios and groups that they don't create, such as selma,
 * lucia-live and tuesday-quartet. Actions often prepare the next check, so their order within a
 * test matters.
 */
import { localMessaging } from '@/platform/local/localMessaging';
import type { HistoryItem } from '@/platform/messaging/Messaging';
import { type Device, device, signIn, start, until } from './support/device';

/**
 * Used for partial matches, so an error may carry a message and more as long as it has this code.
 */
const refused = { code: 'permission-denied' };

test('private fields and lists stay with their owner', async () => {
  const { url } = await start();
  // The third device is never signed in and stands for a request without a user.
  const [selma, paolo, nobody] = [await signIn(url, 'selma'), await signIn(url, 'paolo'), device(url)];
  // The check of the owner's record below expects all five fields. These two are written here, so
  // email, age and blocklist have to exist already.
  await selma.database.update('users/selma', { pushToken: 'token', deviceID: 'phone' });
  const secrets = ['email', 'age', 'pushToken', 'deviceID', 'blocklist'];

  const own = (await selma.database.get('users/selma')).data ?? {};
  // Filtering keeps the order of the list, so equality means that no field is missing, and a
  // failure prints those that are there.
  expect(secrets.filter((field) => field in own)).toEqual(secrets);
  for (const reader of [paolo, nobody]) {
    // A missing record would hold no secrets either. Comparing the name with the owner's shows
    // that a public copy was really read, as long as Selma has a name.
    const seen = (await reader.database.get('users_public/selma')).data ?? {};
    expect(seen.name).toBe(own.name);
    expect(secrets.filter((field) => field in seen)).toEqual([]);
  }
  // The change is made to the private record but searched for in the public one. Nothing waits in
  // between, so the copy has to be up to date once the update resolves.
  await selma.database.update('users/selma', { bio: 'Slow bows' });
  const { documents } = await paolo.database.query({
    collection: 'users_public',
    where: [['bio', '==', 'Slow bows']],
  });
  expect(documents.map(({ id }) => id)).toEqual(['selma']);

  // The commit writes nothing and merely names a document among its reads. It has to be refused as
  // well, or its outcome could tell Paolo something about whether Selma has blocked him.
  const reads = [
    paolo.database.get('users/selma'),
    paolo.database.query({ collection: 'users/selma/notifications' }),
    paolo.database.get('accounts/selma'),
    paolo.database.query({ collection: 'outbox' }),
    nobody.database.query({ collection: 'users_public' }),
    nobody.database.get('studios/paolo-open'),
    paolo.connection.post('/database/commit', {
      reads: [{ path: 'users/selma/blocked/paolo', version: 0 }],
      writes: [],
    }),
    nobody.call('http-getUsers', { userIds: ['selma'] }).catch((error) => {
      // This call fails with a code of its own, which is checked here. The error then gets the
      // common code, so that the loop below can treat it like the rest. If the check fails, the
      // error it throws lacks that code and the loop reports it.
      expect(error.code).toBe('unauthenticated');
      throw Object.assign(error, refused);
    }),
  ];
  // A request that succeeds gives an outcome without a reason, so it fails this match just as a
  // wrong code does.
  for (const outcome of await Promise.allSettled(reads)) expect(outcome).toMatchObject({ reason: refused });
});

test("an id in a request can't lead to another document", async () => {
  const { url } = await start();
  const paolo = await signIn(url, 'paolo');
  // Put into a path as it is, this id would lead past the group to something stored below it. It
  // has to be rejected for its form, before any question of membership.
  const groupIds = ['tuesday-quartet/group_messages/tuesday-quartet-1'];
  await expect(paolo.call('http-getGroups', { groupIds })).rejects.toMatchObject({
    code: 'invalid-argument',
  });
});

/** A studio in which there is something to hear, to read and to act on. */
interface Studio {
  id: string;
  /**
   * What publishing a first message returned, used as the timetoken of the message to react to.
   */
  said: string;
  /**
   * Publishes one more message as the player, for the door that listens for new ones.
   */
  say(): Promise<unknown>;
}

/**
 * Passes on the studio alone, so a reply without one, such as a bare error, counts as closed.
 */
const act = async (own: Device, { id: studioId }: Studio, action: string) =>
  (await own.call<{ studio?: object }>('http-postStudioAction', { action, studioId })).studio;
const send = (own: Device, operation: string, request: object) =>
  own.connection.post(`/messaging/${operation}`, request);
/**
 * Even an empty array counts as open, so a door built on this is closed only by a rejected query.
 */
const list = async (own: Device, collection: string) =>
  (await own.database.query({ collection })).documents.map(({ id }) => id);

/**
 * Has to be open to every device that is tested: 'new messages' waits for a subscription to it and
 * would otherwise not get past that step.
 */
const OPEN_CHANNEL = 'studio.lucia-live';

/** Each way to access a studio. It is open if it returns anything. */
const DOORS: Record<string, (own: Device, studio: Studio) => Promise<unknown>> = {
  // Stands first on purpose: whoever is let in here tries the doors below as a listener.
  joining: (own, studio) => act(own, studio, 'join'),
  preview: (own, studio) => act(own, studio, 'preview'),
  ping: (own, studio) => act(own, studio, 'ping'),
  clap: (own, studio) => act(own, studio, 'add-activity-reaction'),
  // A refusal can also come as a normal reply with success set to false, so that field is the
  // answer and not the reply itself.
  boost: async (own, { id: studioId }) =>
    (
      await own.call<{ success: boolean }>('http-postStudioConsumeXpBoost', {
        studioId,
        itemType: 'FLOWERS',
        quantity: 1,
      })
    ).success,
  figures: (own, { id: studioId }) => own.call('http-getEndOfStudioStats', { studioId }),
  // The reply is keyed by studio id. A studio that is left out gives undefined, which means
  // closed.
  claps: async (own, { id }) =>
    (await own.call<{ studios: Record<string, object> }>('http-getStudioReactions', { studioIds: [id] }))
      .studios[id],
  'live now': async (own, { id }) =>
    JSON.stringify(
      await own.call('http-getLiveNow', { categories: [{ category: 'instrument', instrument: 'violin' }] }),
    ).includes(id),
  'player’s ring': async (own) =>
    (await own.call<{ userStudio?: object }>('http-getUserStudio', { userId: 'selma' })).userStudio,
  // Returns the text itself, so the studio under test needs a bio that isn't empty.
  words: async (own, { id }) => (await own.database.get(`studios/${id}`)).data?.bio,
  listeners: (own, { id }) => list(own, `studios/${id}/listeners`),
  playlist: (own, { id }) => list(own, `studios/${id}/studio_songs`),
  chat: (own, { id }) => send(own, 'history', { channel: `studio.${id}`, count: 10 }),
  presence: (own, { id }) => send(own, 'hereNow', { channel: `studio.${id}` }),
  message: (own, { id }) =>
    send(own, 'publish', { channel: `studio.${id}`, message: { type: 'MESSAGE_STUDIO' } }),
  like: (own, { id, said }) =>
    send(own, 'addAction', {
      channel: `studio.${id}`,
      messageTimetoken: said,
      action: { type: 'reaction', value: 'like' },
    }),
  'new messages': async (own, { id, say }) => {
    const messaging = localMessaging(own.connection).createClient('');
    // Gets the channel's name once per message, which is enough to tell the two subscriptions
    // apart.
    const heard: string[] = [];
    const follow = (channel: string) =>
      new Promise<void>((onConnected) =>
        messaging.subscribe(channel, { onConnected, onMessage: () => heard.push(channel) }),
      );
    // A closed channel never answers. The connection keeps the order, so an open one tells when to stop waiting.
    void follow(`studio.${id}`);
    // Has to be finished before say(), since a message published earlier might be missed and the
    // door would look closed.
    await follow(OPEN_CHANNEL);
    await say();
    // Sent after the studio's message, so once this one has arrived, the other has either been
    // heard or isn't coming. It is published with Lucia's uid and not as the device's own user.
    await own.control('publish', { uid: 'lucia', publication: { channel: OPEN_CHANNEL, message: {} } });
    await until(() => heard.includes(OPEN_CHANNEL));
    messaging.destroy();
    return heard.includes(`studio.${id}`);
  },
  sound: (own, { id }) =>
    new Promise((resolve) => {
      // Whichever callback resolves first decides: data shows that the person can listen, and an
      // end without data that they can't.
      const stream = own.connection.openStream('voice', {
        params: () => ({
          channel: `studio.${id}`,
          role: 'audience',
          isMuted: true,
          token: 'none',
          call: 'only',
          hasJoined: false,
        }),
        onData() {
          stream.close();
          resolve(true);
        },
        onEnd: () => resolve(false),
      });
    }),
};

/**
 * Returns the names of the doors that let this device in, in the order of the table, so the result
 * can be compared with all its keys or with an empty list. The doors are tried one at a time
 * because they have effects, such as joining, on which later ones may depend.
 */
async function findOpenDoors(own: Device, studio: Studio): Promise<string[]> {
  const open: string[] = [];
  for (const [name, door] of Object.entries(DOORS)) {
    // Any rejection means closed, whatever its code, and so does a falsy answer.
    if (await door(own, studio).catch(() => false)) open.push(name);
  }
  return open;
}

test("strangers and blocked users can't access a private studio in any way", async () => {
  const { url } = await start();
  const [selma, guest, stranger] = [
    await signIn(url, 'selma'),
    await signIn(url, 'amara'),
    await signIn(url, 'grace'),
  ];
  // The player has to be Selma, since 'player’s ring' asks for her by a fixed user id and not for
  // the studio's author.
  const { studio } = await selma.call<{ studio: { id: string } }>('http-postStudioAction', {
    action: 'create',
    isPrivate: true,
    bio: 'Only for Amara',
    currentSongId: '',
    isPerformance: false,
  });
  const publication = { channel: `studio.${studio.id}`, message: { type: 'MESSAGE_STUDIO', body: 'Hello' } };
  const say = () => selma.connection.post<string>('/messaging/publish', publication);
  // The first message exists before any door is tried, so that 'like' has something to react to.
  const closed = { id: studio.id, said: await say(), say };
  await selma.call('http-pushStudioInvite', { studioId: studio.id, invites: ['amara'] });

  expect(await findOpenDoors(stranger, closed)).toEqual([]);
  expect(await findOpenDoors(guest, closed)).toEqual(Object.keys(DOORS));
  // By now Amara has joined through the first door and holds an invitation, so the block has to
  // shut out somebody who is already inside.
  await selma.database.set('users/selma/blocked/amara', {});
  expect(await findOpenDoors(guest, closed)).toEqual([]);
  // Going public opens the studio to the stranger, but the block still outweighs both that and the
  // invitation.
  await selma.database.update(`studios/${studio.id}`, { isPrivate: false });
  expect(await findOpenDoors(guest, closed)).toEqual([]);
  expect(await findOpenDoors(stranger, closed)).toEqual(Object.keys(DOORS));

  await selma.database.set('users/selma/blocked/paolo', {});
  // Grace may invite people now that the studio is open to her. Paolo is dropped without an error
  // because the player has blocked him, while Hannah is added behind Amara, whose older invitation
  // stays listed.
  await stranger.call('http-pushStudioInvite', { studioId: studio.id, invites: ['paolo', 'hannah'] });
  expect((await selma.database.get(`studios/${studio.id}`)).data?.invites).toEqual(['amara', 'hannah']);
}, 60_000);

test('only members can use a group’s channel, for chat messages and short signals', async () => {
  const { url } = await start();
  const channel = 'group.tuesday-quartet';
  const [member, stranger] = [await signIn(url, 'fatima'), await signIn(url, 'grace')];
  // The flag is the outcome for the member; the stranger is rejected in each case. The two signals
  // lie on either side of a size limit: as JSON, the object takes 11 characters around the name,
  // so 53 make 64 and 54 make 65.
  const requests: [operation: string, request: object, isAllowed: boolean][] = [
    ['publish', { channel, message: { type: 'MESSAGE_GLOBAL' } }, true],
    ['publish', { channel, message: { type: 'LEAVE_CHANNEL' } }, false],
    ['publish', { channel: 'group.members.tuesday-quartet', message: { type: 'MESSAGE_GLOBAL' } }, false],
    ['signal', { channel, message: { name: 'x'.repeat(53) } }, true],
    ['signal', { channel, message: { name: 'x'.repeat(54) } }, false],
    ['history', { channel, count: 10 }, true],
  ];
  for (const [operation, request, isAllowed] of requests) {
    const outcomes = await Promise.allSettled(
      [member, stranger].map((own) => own.connection.post(`/messaging/${operation}`, request)),
    );
    // The outcomes keep the order of the devices, whichever reply came first, so the first one is
    // the member's.
    expect(outcomes.map(({ status }) => status)).toEqual([isAllowed ? 'fulfilled' : 'rejected', 'rejected']);
  }
});

test('only the audience of a studio says who comes and goes, and from where', async () => {
  const { url } = await start();
  const [selma, amara, grace] = [
    await signIn(url, 'selma'),
    await signIn(url, 'amara'),
    await signIn(url, 'grace'),
  ];
  // A given `more` replaces the default as a whole, so such a call has to name its own studioId if
  // the action needs one.
  const go = (own: Device, action: string, more: object = { studioId: 'lucia-live' }) =>
    own.call<{ studio: { id: string } }>('http-postStudioAction', { action, ...more });
  const channel = 'studio.listeners.lucia-live';
  // Returns the message as the history holds it, because the server may keep less than it was
  // sent: a name that it doesn't accept is left out.
  const say = async (own: Device, type: string, prevPlayerUserName?: string) => {
    const message = { type, ...(prevPlayerUserName && { prevPlayerUserName }) };
    await own.connection.post('/messaging/publish', { channel, message });
    // The newest entry is the one just sent only while nobody else publishes here, so these calls
    // have to be awaited one by one.
    const [newest] = await own.connection.post<HistoryItem[]>('/messaging/history', { channel, count: 1 });
    return newest?.message;
  };
  for (const type of ['JOIN_CHANNEL', 'LEAVE_CHANNEL']) {
    await expect(say(grace, type)).rejects.toMatchObject(refused);
  }
  await go(amara, 'join');
  // No teleport from Selma has happened yet, so her name is removed while the message itself goes
  // through.
  expect(await say(amara, 'JOIN_CHANNEL', 'Selma Brandt')).toEqual({ type: 'JOIN_CHANNEL' });

  const { studio } = await go(selma, 'create', { isPrivate: false, bio: '', currentSongId: '' });
  // This makes Selma acceptable as a previous player in Lucia's studio. Amara may then name her
  // although she joined directly, but any other name is still removed.
  await go(selma, 'teleport', { studioId: studio.id, nextStudioId: 'lucia-live' });
  const told = { type: 'JOIN_CHANNEL', prevPlayerUserName: 'Selma Brandt' };
  expect(await say(amara, told.type, told.prevPlayerUserName)).toEqual(told);
  expect(await say(amara, told.type, 'Somebody else')).toEqual({ type: told.type });

  await go(amara, 'leave');
  await expect(say(amara, 'JOIN_CHANNEL')).rejects.toMatchObject(refused);
  // Clients can announce a departure after the action itself, so this type stays allowed to a
  // former listener while JOIN_CHANNEL doesn't.
  expect(await say(amara, 'LEAVE_CHANNEL')).toEqual({ type: 'LEAVE_CHANNEL' });
});

test('only the player pauses, resumes, ends or teleports a studio, not its audience', async () => {
  const { url } = await start();
  const [lucia, amara] = [await signIn(url, 'lucia'), await signIn(url, 'amara')];
  const studioId = 'lucia-live';
  // Sends the fields of all the actions each time, so that no refusal is due to a missing one.
  const act = (own: Device, action: string) =>
    own.call<{ error?: string }>('http-postStudioAction', {
      action,
      studioId,
      endReason: 'user-ended',
      nextStudioId: 'paolo-open',
    });
  const readState = async () => {
    const { isEnded, timeBreaked } = (await lucia.database.get(`studios/${studioId}`)).data ?? {};
    return { isEnded, isOnBreak: Boolean(timeBreaked) };
  };
  // She joins first, so that she is refused as a listener and not as somebody outside the studio.
  await act(amara, 'join');
  for (const action of ['break', 'end', 'teleport']) {
    expect(await act(amara, action)).toEqual({ error: 'Only the player can do this.' });
  }
  expect(await readState()).toEqual({ isEnded: false, isOnBreak: false });
  await act(lucia, 'break');
  // Tried during a break, since otherwise an unchanged state would prove nothing.
  expect(await act(amara, 'resume')).toEqual({ error: 'Only the player can do this.' });
  expect(await readState()).toEqual({ isEnded: false, isOnBreak: true });
});

test('a ping brings keys only to people whom the player sees', async () => {
  const { url } = await start();
  const [lucia, amara] = [await signIn(url, 'lucia'), await signIn(url, 'amara')];
  const request = (own: Device, action: string) =>
    own.call('http-postStudioAction', { action, studioId: 'lucia-live' });
  const keys = { agoraToken: expect.any(String), pubnubToken: expect.any(String) };
  expect(await request(lucia, 'ping')).toMatchObject(keys);
  // Compares the exact keys, because a partial match would let tokens slip through unnoticed.
  expect(Object.keys((await request(amara, 'ping')) as object)).toEqual(['studio']);
  await request(amara, 'join');
  expect(await request(amara, 'ping')).toMatchObject(keys);
  await request(amara, 'leave');
  expect(await request(amara, 'ping')).toEqual({ studio: expect.anything(), listener: { isEnded: true } });
});

test('a player sends nobody into a private studio, and invites nobody to an ended one', async () => {
  const { url } = await start();
  const [selma, amara] = [await signIn(url, 'selma'), await signIn(url, 'amara')];
  const create = async (own: Device, isPrivate: boolean) => {
    const request = { action: 'create', isPrivate, bio: '', currentSongId: '', isPerformance: false };
    return (await own.call<{ studio: { id: string } }>('http-postStudioAction', request)).studio.id;
  };
  const [studioId, nextStudioId] = [await create(selma, false), await create(amara, true)];
  const invite = (own: Device, id: string, uid: string) =>
    own.call('http-pushStudioInvite', { studioId: id, invites: [uid] });
  // The invitation gives Selma herself access to the private studio, so the refusal below concerns
  // sending her audience there.
  await invite(amara, nextStudioId, 'selma');
  const teleport = { action: 'teleport', studioId, nextStudioId };
  expect(await selma.call('http-postStudioAction', teleport)).toEqual({ error: expect.any(String) });
  await selma.call('http-postStudioAction', { action: 'end', studioId, endReason: 'user-ended' });
  // This refusal is a rejected call with a code, unlike the one for the teleport, which is a reply
  // with an error.
  await expect(invite(selma, studioId, 'grace')).rejects.toMatchObject({ code: 'failed-precondition' });
});
