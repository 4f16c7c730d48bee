/*
 * Checks which failed writes are sent again, with a local server in place of the hosted database.
 * Each test queues the server's first answer, runs one write and compares the recorded calls with
 * the expected number of attempts. Plain writes can be repeated, but an increment without an
 * answer can't, since a second one might count twice. The server, the app and the list of calls
 * are shared by all cases.
 */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { deleteApp, initializeApp } from 'firebase/app';
import * as kit from 'firebase/firestore/lite';
import { firebaseDatabase } from '@/platform/firebase/firebaseDatabase';
import { FIREBASE_CONFIG } from './FIREBASE_CONFIG';

const app = initializeApp({ projectId: FIREBASE_CONFIG.projectId }, 'answers');
const calls: string[] = [];
/** The server's answers to the next calls: a status, or no answer at all. */
let answers: (number | 'hang up')[] = [];
let server: Server;
let database: ReturnType<typeof firebaseDatabase>;

beforeAll(async () => {
  kit.setLogLevel('silent');
  server = createServer((request, response) => {
    request.resume();
    // Keeps only what follows the last colon of the address, so a path ending in
    // "documents:commit" is recorded as "commit".
    calls.push(request.url?.replace(/.*:/, '') ?? '');
    // Once the queue is empty, calls succeed. A case with the answer 409 therefore fails once and
    // passes on its second attempt.
    const answer = answers.shift() ?? 200;
    // Closes the connection without a status, so the client can't know whether the write was
    // stored.
    if (answer === 'hang up') return response.destroy();
    response.writeHead(answer, { 'content-type': 'application/json' });
    response.end(answer === 200 ? '{"writeResults":[{}]}' : JSON.stringify([{ error: { message: 'No' } }]));
  });
  // Port 0 lets the system choose a free one, which is known only after the server listens.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const host = `127.0.0.1:${(server.address() as AddressInfo).port}`;
  const store = kit.initializeFirestore(app, { host, ssl: false });
  database = firebaseDatabase(FIREBASE_CONFIG, async () => ({ ...kit, database: store }));
});
afterAll(async () => {
  // Closing a server waits for its open connections, so these are ended first.
  server.closeAllConnections();
  server.close();
  await deleteApp(app);
});
// Empties the list in place, because the server keeps adding to this same array.
beforeEach(() => calls.splice(0));

const set = () => database.set('notes/a', { text: 'hello' });
const count = () =>
  database.transaction(async (inner) => inner.update('notes/a', { likes: kit.increment(1) }));

test.each([
  ['a write is retried after another one came first', set, 409, undefined, 2],
  ['a refused write fails', set, 403, 'permission-denied', 1],
  ['a write without an answer is retried', set, 'hang up', undefined, 2],
  ['an increment is retried after another write came first', count, 409, undefined, 2],
  [
    'an increment without an answer is not retried, because it may have counted',
    count,
    'hang up',
    'unavailable',
    1,
  ],
] as const)('%s', async (_, write, answer, code, attempts) => {
  answers = [answer];
  if (code) await expect(write()).rejects.toMatchObject({ code });
  else await write();
  // Compares names and number at once: two attempts must be exactly 'commit', 'commit'.
  expect(calls).toEqual(Array(attempts).fill('commit'));
});
