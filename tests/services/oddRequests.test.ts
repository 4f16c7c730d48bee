import type { Fields } from '@/data/contract/fields';
import { MESSAGE_FIELDS } from '@/data/contract/messageFields';
import { GROUP_FIELDS } from '@/data/groups/contract/groupFields';
import { STUDIO_FIELDS } from '@/data/studios/contract/studioFields';
import { USER_FIELDS } from '@/data/users/contract/userFields';
import { SONG_FIELDS } from '@/data/works/contract/songFields';
import { REQUESTS } from '../../services/functions/requestFields';
import { createRandom } from '../../services/random';
import { type Device, signIn, start, until } from './support/device';

const ME = 'paolo';
/** Founded by this user. */
const GROUP = 'late-starters';
const LONG = 'x'.repeat(100_000);

let own: Device;
let studioId: string;

beforeAll(async () => {
  const { url } = await start();
  own = await signIn(url, ME);
  const created = await own.call<{ studio: { id: string } }>('http-postStudioAction', { action: 'create' });
  studioId = created.studio.id;
  // This has ended the studio that the user had left open, which is credited a moment later.
  await until(async () => (await own.database.get('studios/paolo-open')).data?.isReady === true);
});

const getCode = (request: Promise<unknown>): Promise<string> =>
  request.then(
    () => 'ok',
    ({ code }: { code: string }) => code,
  );

test('no field that others read takes a value of another type or length', async () => {
  const playlist = `studios/${studioId}/studio_songs/waltz`;
  await own.database.set(playlist, { name: 'Waltz' });
  const { documents } = await own.database.query({
    collection: `groups/${GROUP}/group_messages`,
    where: [['uid', '==', ME]],
  });
  const message = documents[0]?.path ?? '';
  const places: [path: string, fields: Fields][] = [
    [`users/${ME}`, USER_FIELDS],
    [`groups/${GROUP}`, GROUP_FIELDS],
    [`studios/${studioId}`, STUDIO_FIELDS],
    [playlist, SONG_FIELDS],
    [message, MESSAGE_FIELDS],
  ];
  const taken: string[] = [];
  for (const [path, fields] of places) {
    const before = await own.database.get(path);
    for (const [field, isExpected] of Object.entries(fields)) {
      for (const value of [null, isExpected('x') ? 5 : 'x', { odd: {} }, [[{}]], LONG]) {
        const code = await getCode(own.database.update(path, { [field]: value }));
        if (code !== 'permission-denied')
          taken.push(`${path} ${field} ${JSON.stringify(value).slice(0, 20)} ${code}`);
      }
    }
    expect(before.data).toBeDefined();
    expect(await own.database.get(path)).toEqual(before);
  }
  expect(taken).toEqual([]);
});

/** Among these are values that each function accepts, so that the others are tried on their own. */
const VALUES: readonly unknown[] = [
  ...['selma', ME, GROUP, 'a/b', '..', '', 'constructor', '__proto__', 'daily', '2026-02-30', LONG],
  ...[-1, 0, 1, 1e21, 0.5, true, false, null, {}, { toString: 1, valueOf: 1 }, { name: 'Waltz' }],
  ...[[], ['selma'], ['a/b'], [null], [[]], ['x', {}], ['users']],
  [{ category: 'group', groupId: '__proto__', cursor: [1, 'x'] }],
  [{ emails: [], phoneNumbers: [{}] }],
];

const isAction = ([, fields]: [string, unknown]) => typeof fields === 'object';
const CALLS = Object.entries(REQUESTS).flatMap(([name, described]) => {
  const actions = Object.entries(described).filter(isAction);
  return actions.length > 0
    ? actions.map(([action, fields]) => ({ name, named: { action }, fields: fields as Fields }))
    : [{ name, named: {}, fields: described as Fields }];
});

test('every function answers odd requests, or refuses them clearly', async () => {
  const random = createRandom('odd requests');
  const codes = new Set<string>();
  const failed: string[] = [];
  for (const { name, named, fields } of Array.from({ length: 15 }, () => CALLS).flat()) {
    const given = Object.entries(fields).map(([field, isExpected]) => {
      const right = VALUES.filter(isExpected);
      return [field, random.pick(right.length > 0 && random.isLikely(0.9) ? right : VALUES)];
    });
    const request = { ...named, ...Object.fromEntries(given) };
    const code = await getCode(own.call(name, request));
    codes.add(code);
    if (code === 'internal') failed.push(`${name} ${JSON.stringify(request).slice(0, 200)}`);
  }
  expect(failed).toEqual([]);
  expect([...codes]).toEqual(expect.arrayContaining(['ok', 'invalid-argument']));
});
