import { Agent, request } from 'node:http';
import { text } from 'node:stream/consumers';
import { WebSocket } from 'ws';
import type { Fields } from '@/data/contract/fields';
import { MESSAGE_FIELDS } from '@/data/contract/messageFields';
import { GROUP_FIELDS } from '@/data/groups/contract/groupFields';
import { STUDIO_FIELDS } from '@/data/studios/contract/studioFields';
import { USER_FIELDS } from '@/data/users/contract/userFields';
import { SONG_FIELDS } from '@/data/works/contract/songFields';
import { arrayUnion } from '@/platform/database/fieldOperations';
import type { SocketFrame } from '@/platform/local/protocol';
import { REQUESTS } from '../../services/functions/requestFields';
import { createRandom } from '../../services/random';
import { type Device, signIn, start, until } from './support/device';

const ME = 'paolo';
/** Founded by this user. */
const GROUP = 'late-starters';
const LONG = 'x'.repeat(100_000);

let own: Device;
let studioId: string;
let socketAddress: string;

beforeAll(async () => {
  const { url } = await start();
  own = await signIn(url, ME);
  const { token } = JSON.parse((await own.storage.getItem('session')) ?? '');
  socketAddress = `${url.replace('http', 'ws')}/socket?token=${token}`;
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

const numbers = (count: number) => Array.from({ length: count }, (_, index) => index);
const times = <T>(count: number, value: T): T[] => numbers(count).map(() => value);
const publish = (body: string) =>
  own.connection.post<string>('/messaging/publish', {
    channel: `studio.${studioId}`,
    message: { type: 'MESSAGE_STUDIO', body },
  });

test('no request is large enough to hold up the services', async () => {
  const collection = `users/${ME}/user_metadata`;
  const channel = `studio.${studioId}`;
  await own.database.set(`${collection}/long`, { list: numbers(9500) });
  const large = { text: 'x'.repeat(1_000_000) };
  for (const index of numbers(11)) await own.database.set(`users/${ME}/user_journals/${index}`, large);
  const messageTimetoken = await publish('Like this');
  const act = (value: number) => {
    const action = { type: 'reaction', value: String(value) };
    return own.connection.post('/messaging/addAction', { channel, messageTimetoken, action });
  };
  for (const value of numbers(100)) await act(value);

  const post = (path: string, request: object) => () => own.connection.post(path, request);
  const count = (query: object) => post('/database/count', { query: { collection, ...query } });
  const attacks: Record<string, () => Promise<unknown>> = {
    'a long list': post('/database/add', { collection, data: { list: numbers(10_000) } }),
    'a list that grows': () =>
      own.database.update(`${collection}/long`, { list: arrayUnion(...numbers(600).map(String)) }),
    'a long answer': post('/database/query', { query: { collection: `users/${ME}/user_journals` } }),
    'many orders': count({ orderBy: times(21, ['list', 'asc']) }),
    'many filters': count({ where: times(21, ['list', '==', 1]) }),
    'a filter with many values': count({ where: [['list', 'in', numbers(21)]] }),
    'a filter with a map': count({ where: [['list', '==', { a: 1 }]] }),
    'a long history': post('/messaging/history', { channel, count: 101 }),
    'the whole history': post('/messaging/history', { channel, count: 0 }),
    'many actions on a message': () => act(100),
    'many categories': post('/functions/http-getLiveNow', { categories: times(101, { category: 'all' }) }),
  };
  const codes: Record<string, string> = {};
  for (const [name, attack] of Object.entries(attacks)) codes[name] = await getCode(attack());
  expect(codes).toEqual(Object.fromEntries(Object.keys(attacks).map((name) => [name, 'invalid-argument'])));
});

test('a body that is too long or too deep is refused unparsed, and the next one on its connection is read', async () => {
  const agent = new Agent({ keepAlive: true, maxSockets: 1 });
  const send = (body: string) =>
    new Promise<string>((resolve, reject) => {
      const options = { agent, method: 'POST', headers: { 'content-type': 'application/json' } };
      const sent = request(`${own.connection.baseUrl}/flags`, options, async (response) => {
        const { error } = JSON.parse(await text(response));
        resolve(error?.message ?? 'ok');
      });
      sent.on('error', reject).end(body);
    });
  const nest = (levels: number) => `{"a":${'['.repeat(levels - 1)}${']'.repeat(levels - 1)}}`;
  const tooDeep = 'The request is nested too deeply.';
  const bodies: [body: string, answer: string][] = [
    ['x'.repeat(8_000_000), 'The request is too long.'],
    [nest(100), 'ok'],
    [nest(101), tooDeep],
    ['['.repeat(5_000_000), tooDeep], // parsing it would find that it isn't JSON
    [JSON.stringify({ [`"\\${'['.repeat(101)}`]: [`\\"${'{'.repeat(101)}\\`, {}] }), 'ok'],
    [`{"a":"\\\\","b":${nest(100)}}`, tooDeep],
  ];
  const answers: string[] = [];
  for (const [body] of bodies) answers.push(await send(body));
  agent.destroy();
  expect(answers).toEqual(bodies.map(([, answer]) => answer));
});

test('a socket has few streams, and closes if its device is too slow, or if its user opens many others', async () => {
  const connect = async () => {
    const socket = new WebSocket(socketAddress);
    const closed = new Promise((resolve) => socket.on('close', resolve));
    await new Promise((resolve) => socket.on('open', resolve));
    return { socket, closed };
  };
  const slow = await connect();
  const refused: number[] = [];
  slow.socket.on('message', (text) => {
    const frame = JSON.parse(String(text)) as SocketFrame;
    if ('close' in frame && frame.error?.code === 'invalid-argument') refused.push(frame.close);
  });
  const params = { channels: [{ channel: `studio.${studioId}`, withPresence: false }] };
  for (const open of numbers(22)) slow.socket.send(JSON.stringify({ open, kind: 'messaging', params }));
  await until(() => refused.length === 2);
  expect(refused).toEqual([20, 21]);
  slow.socket.pause();
  for (const _ of numbers(40)) await publish('x'.repeat(30_000));
  slow.socket.resume();
  await slow.closed;

  const first = await connect();
  const others = await Promise.all(times(10, null).map(connect));
  await first.closed;
  expect(others.map(({ socket }) => socket.readyState)).toEqual(times(10, WebSocket.OPEN));
  for (const { socket } of others) socket.terminate();
});
