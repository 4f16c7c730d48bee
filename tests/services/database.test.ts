/*
 * Checks the database as a client uses it over HTTP: the results of writes and transactions, the
 * requests that are refused, and what a restart on the same data file keeps. The first test builds
 * its documents step by step, so later expectations rest on the writes before them. The second
 * runs services twice on one file, with failed starts in between, and hands the first device's
 * storage and token to the second.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import {
  arrayRemove,
  arrayUnion,
  deleteField,
  increment,
  serverTime,
} from '@/platform/database/fieldOperations';
import { localFiles } from '@/platform/local/localRequests';
import { encodeWire } from '@/platform/local/wire';
import { device, NOON, signIn, start } from './support/device';

/** A collection that its owner may write to freely. */
const OWN = 'users/selma/user_metadata';

test('writes: operations, merges, refusals, and concurrent transactions', async () => {
  const { url } = await start();
  const { connection, database } = await signIn(url, 'selma');
  const path = `${OWN}/devices`;
  await database.set(path, { count: 1, list: ['a'], inner: { x: 1, y: 1 }, gone: true });
  // Merging reaches into nested objects: inner keeps x and gets the new y, and count becomes 1 + 2
  // = 3. In the update that follows, the dotted key sets z without replacing inner, and arrayUnion
  // adds "b" once although it is given twice.
  await database.set(path, { inner: { y: 2 }, count: increment(2) }, { merge: true });
  await database.update(path, {
    'inner.z': 3,
    list: arrayUnion('b', 'b', 'a'),
    gone: deleteField(),
    at: serverTime(),
  });
  const { data } = await database.get(path);
  expect(data).toMatchObject({ count: 3, list: ['a', 'b'], inner: { x: 1, y: 2, z: 3 } });
  expect(data).not.toHaveProperty('gone');
  expect(Math.abs(Number(data?.at) - NOON)).toBeLessThan(60_000);
  await database.update(path, { list: arrayRemove('a') });

  await database.set(`${OWN}/breaks`, { all: [{ from: new Date(1), to: [2] }], inner: { x: 1 } });
  // Elements are compared by value, whatever the order of their keys, so the first object counts
  // as present and just the second is added. Types do matter: a Date of 1 differs from the number
  // 1, and removing "3" below leaves the number 3.
  await database.update(`${OWN}/breaks`, {
    all: arrayUnion({ to: [2], from: new Date(1) }, { from: 1, to: [2] }),
    rest: arrayUnion(3),
    'inner.y.a': 2,
    'inner.y.b': 3,
  });
  await database.update(`${OWN}/breaks`, { rest: arrayRemove('3') });
  expect((await database.get(`${OWN}/breaks`)).data).toEqual({
    all: [
      { from: new Date(1), to: [2] },
      { from: 1, to: [2] },
    ],
    rest: [3],
    inner: { x: 1, y: { a: 2, b: 3 } },
  });

  // nest(19) makes 20 objects inside each other and is accepted; nest(20) makes 21 and is refused.
  // The update with a dotted path also reaches 21, since its 19 names lead to level 20 and the
  // value adds one more. The limit thus applies to the resulting document.
  const nest = (levels: number): Record<string, unknown> => (levels === 0 ? {} : { inner: nest(levels - 1) });
  await database.set(`${OWN}/deep`, nest(19));
  const numbers = Array.from({ length: 10_000 }, (_, index) => index);
  const write = { kind: 'update', path, data: { count: 1 } };
  // Each entry is a function, so nothing is sent before its turn. JSON.parse is needed for
  // "__proto__", which becomes an ordinary key there but would set the prototype in a literal. A
  // document's path has an even number of names, so the one with three is refused.
  const refusals = [
    // Each of these could block the services.
    [() => database.update(path, { list: arrayUnion(...numbers) }), 'invalid-argument'],
    [() => database.set(path, Object.fromEntries(numbers.entries())), 'invalid-argument'],
    [() => database.update(path, { text: 'x'.repeat(1_100_000) }), 'invalid-argument'],
    [
      () => connection.post('/database/commit', { reads: [], writes: numbers.map(() => write) }),
      'invalid-argument',
    ],
    [() => database.query({ collection: OWN, where: [['count', 'in', numbers]] }), 'invalid-argument'],
    [
      () => database.query({ collection: OWN, orderBy: numbers.map(() => ['count', 'asc']) }),
      'invalid-argument',
    ],
    [() => database.set(`${OWN}/deep`, nest(20)), 'invalid-argument'],
    [
      () => database.update(`${OWN}/deep`, { [`inner${'.inner'.repeat(18)}`]: { one: {} } }),
      'invalid-argument',
    ],
    [() => database.update(`${OWN}/deep`, { ['a.'.repeat(1_000_000)]: 1 }), 'invalid-argument'],
    [() => database.set(path, { name: undefined }), 'invalid-argument'],
    [() => database.set(path, JSON.parse('{"__proto__":{"count":9}}'), { merge: true }), 'invalid-argument'],
    [() => connection.post('/database/add', { collection: OWN, data: { $date: NOON } }), 'invalid-argument'],
    [() => database.get('users//user_metadata'), 'invalid-argument'],
    [() => database.get('users/selma/user_metadata'), 'invalid-argument'],
    [() => database.update(`${OWN}/missing`, { a: 1 }), 'not-found'],
  ] as const;
  for (const [run, code] of refusals) {
    // The async wrapper turns an error that is thrown at once into a rejection, so both kinds of
    // failure can be checked in the same way.
    const attempt = async () => void (await run());
    await expect(attempt()).rejects.toMatchObject({ code });
  }
  // Three of these run at once and may read the same count. Reaching 3 + 3 = 6 requires that a
  // transaction with an outdated read does not simply overwrite the newer value.
  const addOne = () =>
    database.transaction(async (transaction) => {
      const { data: now } = await transaction.get(path);
      transaction.update(path, { count: Number(now?.count) + 1 });
    });
  await Promise.all([addOne(), addOne(), addOne()]);
  expect((await database.get(path)).data).toMatchObject({ count: 6, list: ['b'] });
});

test('a restart keeps all data, including sessions and uploaded pictures, even after a start whose port was taken, and hides what older data shows', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'services-'));
  const dataFile = join(folder, 'data.json');
  const first = await start({ dataFile });
  const before = await signIn(first.url, 'selma');
  await before.database.update('users/selma', { bio: 'After the restart' });
  const token = JSON.parse((await before.storage.getItem('session')) ?? '').token as string;
  const upload = (type: string) =>
    localFiles(before.connection).upload('userAvatars/selma/one.png', `data:${type},picture`);
  // The type comes from the data URL and not from the file's name: HTML is refused despite ".png",
  // and the JPEG is later served as image/jpeg.
  await expect(upload('text/html')).rejects.toMatchObject({ code: 'invalid-argument' });
  const address = await upload('image/jpeg');
  // Brings the data into an older shape, with the journal inside the studio and no public profile.
  // The next start has to move the journal to the author's own documents and create the profile
  // from the account.
  const older = { authorId: 'selma', journal: 'Slower', timeCreated: new Date(NOON) };
  await before.control('write', {
    writes: [
      { kind: 'set', path: 'studios/older', data: encodeWire(older) },
      { kind: 'delete', path: 'users_public/selma' },
    ],
  });
  const port = Number(new URL(first.url).port);
  // The first services still hold the port, so both starts must fail. They also ask for a reset of
  // the same data file, so the data found below survives only if nothing is reset before the port
  // has been obtained.
  for (const network of [false, true]) {
    const again = start({ port, dataFile, reset: true, network });
    await expect(again).rejects.toMatchObject({ code: 'EADDRINUSE' });
  }
  await first.close();

  const second = await start({ dataFile });
  // This device never signs in. Its reads of private documents work only if the services still
  // know the first session's token.
  const after = device(second.url, before.storage);
  after.connection.setToken(token);
  expect((await after.database.get('users/selma')).data).toMatchObject({
    bio: 'After the restart',
    email: 'selma@virel.example',
  });
  expect((await after.database.get('users_public/selma')).data).toMatchObject({ bio: 'After the restart' });
  expect((await after.database.get('studios/older')).data).not.toHaveProperty('journal');
  expect((await after.database.get('users/selma/user_journals/older')).data).toEqual({ journal: 'Slower' });
  const picture = await fetch(`${second.url}${address}`);
  expect([picture.headers.get('content-type'), await picture.text()]).toEqual(['image/jpeg', 'picture']);
  await second.close();
  rmSync(folder, { recursive: true });
});
