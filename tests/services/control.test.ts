/*
 * Runs the local services and talks to them over real HTTP and WebSocket connections, while
 * control requests change how they behave: failing, waiting, moving the clock, pushing or
 * restoring. A test takes the url from start and passes it to signIn or device, or uses it
 * directly with fetch and raw sockets. The object that signIn returns makes the calls of an
 * ordinary client and also sends the control requests, so both act on the same running services.
 * Control requests are awaited because they must be in force before the call that they are meant
 * to influence.
 */
import { connect } from 'node:net';
import { localNotifications } from '@/platform/local/localNotifications';
import { localSearch } from '@/platform/local/localRequests';
import type { Notifications } from '@/platform/notifications/Notifications';
import type { ServiceError } from '@/platform/ServiceError';
import type { SearchRequest } from '@/platform/search/Search';
import { device, signIn, start, until } from './support/device';

// The phone's native source of random numbers.
jest.mock('expo-crypto', () => ({
  getRandomValues: (bytes: Uint8Array<ArrayBuffer>) => crypto.getRandomValues(bytes),
}));

test('requests fail or wait as often as a test wants, before or after their work', async () => {
  const { url } = await start();
  const own = await signIn(url, 'selma');
  const stats = () => own.call('http-getPlayStats', { userId: 'selma' });
  // The two refused calls in the loop use up "times: 2", so the third call must succeed. It would
  // throw here if the fault stayed on.
  await own.control('fault', { target: 'http-getPlayStats', fail: 'unavailable', times: 2 });
  for (let call = 0; call < 2; call++) await expect(stats()).rejects.toMatchObject({ code: 'unavailable' });
  await stats();

  // This fault has no count, so the test lifts it itself before reading back. The old bio is still
  // there: without isAfterwards, the failure comes before the write is carried out.
  await own.control('fault', { target: 'write users/selma*', fail: 'unavailable' });
  await expect(own.database.update('users/selma', { bio: 'Lost' })).rejects.toMatchObject({
    code: 'unavailable',
  });
  await own.control('clearFaults');
  expect((await own.database.get('users/selma')).data?.bio).not.toBe('Lost');

  // With isAfterwards the purchase is carried out and the failure replaces its answer, as when a
  // connection breaks too late. The client sees "unavailable", yet the count of potions has risen
  // by one.
  await own.control('fault', {
    target: 'http-postBuyItem',
    fail: 'unavailable',
    isAfterwards: true,
    times: 1,
  });
  const potions = async () =>
    (await own.call<Record<string, { count: number }>>('http-getInventory')).POTION?.count ?? 0;
  const before = await potions();
  await expect(
    own.call('http-postBuyItem', { id: 'POTION', unitPrice: 40, quantity: 1 }),
  ).rejects.toMatchObject({
    code: 'unavailable',
  });
  expect(await potions()).toBe(before + 1);

  await own.control('fault', { target: 'read users/selma', delayMs: 300, times: 1 });
  const asked = Date.now();
  await own.database.get('users/selma');
  // Date.now() counts whole milliseconds and a timer can fire a fraction early against it, so a
  // delay of 300 may measure as 299.
  expect(Date.now() - asked).toBeGreaterThanOrEqual(299);

  await expect(own.call('http-notThere')).rejects.toMatchObject({
    code: 'unimplemented',
    message: expect.stringContaining('http-notThere'),
  });
});

test('a message can be published in anybody’s name, even one that clients may not send', async () => {
  const { url } = await start();
  const own = await signIn(url, 'selma');
  const publication = { channel: 'studio.lucia-live', message: { type: 'END_STUDIO' } };
  // This refusal comes first to show that the message type is closed to clients. The history below
  // then holds exactly one entry, so the refused attempt left nothing behind.
  await expect(own.connection.post('/messaging/publish', publication)).rejects.toMatchObject({
    code: 'permission-denied',
  });
  await own.control('publish', { uid: 'amara', publication });
  expect(
    await own.connection.post('/messaging/history', { channel: publication.channel, count: 10 }),
  ).toMatchObject([{ uuid: 'amara', message: publication.message }]);
});

test('flags, golden hours, telemetry, and restoring the seeded community', async () => {
  const { url } = await start();
  const own = await signIn(url, 'selma');
  await own.control('flag', { key: 'live-now-filter-sheet', variant: { value: 'on' } });
  expect(await own.connection.post('/flags', {})).toMatchObject({ 'live-now-filter-sheet': { value: 'on' } });

  const goldenHour = async () =>
    (await own.call<{ appStatus: { goldenHourEvent?: object } }>('http-getAppStatus')).appStatus
      .goldenHourEvent;
  expect(await goldenHour()).toBeUndefined();
  await own.control('goldenHour', { minutes: 60 });
  expect(await goldenHour()).toHaveProperty('timeEnded');
  // One minute past the 60 that the golden hour lasts, so it is over by the services' clock
  // without any waiting.
  await own.control('clock', { ahead: 61 * 60_000 });
  expect(await goldenHour()).toBeUndefined();

  await own.connection.post('/events', { event: 'Studio Started' });
  expect(await own.control('received')).toMatchObject({ events: [{ event: 'Studio Started' }], reports: [] });

  await own.database.update('users/selma', { bio: 'Changed' });
  await own.control('restore');
  const again = await signIn(url, 'selma');
  expect((await again.database.get('users/selma')).data?.bio).not.toBe('Changed');
});

test("only this machine can control the services, and other websites can't reach them", async () => {
  const { url } = await start();
  const ask = async (headers: Record<string, string>, path = '/control/received') => {
    const response = await fetch(`${url}${path}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json', ...headers },
      body: '{}',
    });
    return { allowed: response.headers.get('access-control-allow-origin'), status: response.status };
  };
  expect(await ask({ origin: 'http://localhost:8081' })).toEqual({
    allowed: 'http://localhost:8081',
    status: 200,
  });
  expect(await ask({ origin: 'https://elsewhere.example' })).toEqual({ allowed: null, status: 400 });
  // Browsers send text/plain to other origins without a preflight request, unlike JSON. Refusing
  // that type means that a page elsewhere has to pass the check of origins first.
  expect(await ask({ 'content-type': 'text/plain' }, '/google')).toMatchObject({ status: 400 });
});

test('no request can crash the services', async () => {
  const { url } = await start();
  const { port } = new URL(url);
  // Writes the head of the request by hand, because fetch does not let a caller set headers such
  // as "upgrade". The promise takes the first chunk of the reply, or "closed" if the server hangs
  // up without one; a later resolve has no effect.
  const send = (head: string) =>
    new Promise<string>((resolve) => {
      const socket = connect(Number(port), '127.0.0.1', () => socket.write(`${head}\r\n\r\n`));
      socket.on('data', (data) => resolve(String(data)));
      socket.on('close', () => resolve('closed'));
    });
  // The path "//" announces a host but names none, so new URL throws on it even with a base. It is
  // tried as an ordinary request and as a WebSocket upgrade.
  expect(await send('GET // HTTP/1.1\r\nhost: x\r\nconnection: close')).toMatch(/^HTTP\/1.1 200/);
  expect(await send('GET // HTTP/1.1\r\nhost: x\r\nconnection: upgrade\r\nupgrade: websocket')).toBe(
    'closed',
  );

  const socket = new WebSocket(`ws://localhost:${port}/socket`);
  socket.onopen = () => socket.send('x'.repeat(1_000_001));
  const { code } = await new Promise<CloseEvent>((resolve) => {
    socket.onclose = resolve;
  });
  // 1009 is the WebSocket code for a message that is too big; the one sent above has 1,000,001
  // characters.
  expect(code).toBe(1009);
  const own = await signIn(url, 'selma');
  const levels = 500_000;
  // Half a million nested arrays are valid JSON of about a megabyte, deep enough to overflow the
  // stack of a recursive function. The other body is cut off in the middle. Both must end as an
  // ordinary error reply.
  const nested = `{"path":${'['.repeat(levels)}${']'.repeat(levels)}}`;
  for (const body of ['{"path":', nested]) {
    const headers = { 'content-type': 'application/json' };
    const reply = await fetch(`${url}/database/get`, { method: 'POST', headers, body });
    expect([reply.status, await reply.json()]).toMatchObject([400, { error: { code: 'invalid-argument' } }]);
  }
  expect((await own.database.get('users/selma')).data?.name).toBe('Selma Brandt');
});

test('a stream of an unknown kind ends with a reason', async () => {
  const { url } = await start();
  const own = device(url);
  // The promise resolves with whatever onEnd receives, so an end without a reason would give
  // undefined and fail the match below.
  const error = await new Promise<ServiceError | undefined>((resolve) => {
    own.connection.openStream('nothing', { params: () => ({}), onData: () => undefined, onEnd: resolve });
  });
  expect(error).toMatchObject({ code: 'unimplemented' });
});

test('a search key works for one index, and hits match every word of the query', async () => {
  const { url } = await start();
  const own = await signIn(url, 'selma');
  const keys = await own.call<Record<string, { token: string }>>('http-getAlgoliaToken', {
    indices: ['songs', 'users'],
  });
  const find = async (index: SearchRequest['index'], query: string, key = keys[index]?.token ?? '') => {
    const hits = await localSearch(own.connection).search({ engine: 'algolia', index, key, query, limit: 5 });
    return hits.map(({ name }) => name);
  };
  expect(await find('users', 'lucia')).toEqual(['Lucía Herrera']);
  // A word of the query has to match the beginning of a word in the name: "han" starts Hannah and
  // Hana, but only occurs inside Zhang. The query before shows that accents are ignored.
  expect(await find('users', 'han')).toEqual(['Hannah Weiss', 'Hana Dvořáková']); // and no Wei Zhang
  // Case does not matter, and a word may match outside the name, as the composer does here. The
  // next query finds nothing because one of its two words matches nothing.
  expect(await find('songs', 'elise BEETHOVEN')).toEqual(['Für Elise']);
  expect(await find('songs', 'elise mozart')).toEqual([]);
  await expect(find('users', 'lucia', keys.songs?.token)).rejects.toMatchObject({
    code: 'permission-denied',
  });
});

test('pushes reach the user’s device, tapped or shown, even after the connection was cut', async () => {
  const { url } = await start();
  const own = await signIn(url, 'selma');
  const shown: string[] = [];
  const phone = {
    watchResponses: () => () => undefined,
    schedule: async ({ body }: { body: string }) => void shown.push(body),
  } as unknown as Notifications;
  const tapped: object[] = [];
  const stop = localNotifications(own.connection, phone).watchResponses(({ data }) => tapped.push(data));
  const push = (body: string, extra = {}) =>
    own.control('push', { userId: 'selma', title: 'Virel', body, ...extra });
  // Pushes again until the text is shown, since the device may not be connected yet, at the start
  // or after dropSockets. The same text can therefore be shown more than once, and the test asks
  // only whether it is included.
  const arrives = (body: string) =>
    until(async () => {
      await push(body);
      return shown.includes(body);
    });
  await arrives('first');
  await own.control('dropSockets');
  await arrives('second');
  // The second push has arrived by now, so the connection is up again and one push is enough. That
  // lets the test expect exactly one tap.
  await push('third', { deepLink: 'virel://live', isTapped: true });
  await until(() => tapped.length > 0);
  expect(tapped).toEqual([{ deepLink: 'virel://live' }]);
  expect(shown).not.toContain('third');
  stop();
});
