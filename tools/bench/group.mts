import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { WebSocket } from 'ws';
import { hashToken } from '../../services/auth/secrets';
import { startServices } from '../../services/startServices';
import { makeGroupMessage, toStoredMessage } from '../../src/data/groups/contract/GroupMessage';
import { LocalConnection } from '../../src/platform/local/LocalConnection';
import { localDatabase } from '../../src/platform/local/localDatabase';
import { localMessaging } from '../../src/platform/local/localMessaging';
import { encodeWire } from '../../src/platform/local/wire';
import { report } from './report.mjs';

const MEMBERS = 500;
const MESSAGES = 300;
const PAUSE_MS = 200;
const channel = 'group.orchestra';

/** All members have the chat of their group open, and five messages arrive each second. */
Object.assign(globalThis, { WebSocket });
const folder = mkdtempSync(join(tmpdir(), 'group-'));
const services = await startServices({ port: 0, dataFile: join(folder, 'services.json') });

const timeCreated = new Date();
const group = { name: 'Orchestra', authorId: 'm0', isPublic: true, memberCount: MEMBERS };
const uids = Array.from({ length: MEMBERS }, (_, index) => `m${index}`);
const documents: Record<string, object> = { 'groups/orchestra': group };
for (const uid of uids) {
  documents[`users/${uid}`] = { name: uid, createdAt: timeCreated, isPushEnabled: true };
  documents[`sessions/${hashToken(uid)}`] = { uid, timeCreated };
  documents[`groups/orchestra/group_members/${uid}`] = { isAdmin: false, isAlert: true, timeCreated };
  documents[`users/${uid}/user_groups/orchestra`] = { ...group, lastMessageTime: timeCreated };
}
await new LocalConnection(services.url).post('/control/write', {
  writes: Object.entries(documents).map(([path, data]) => ({ kind: 'set', path, data: encodeWire(data) })),
});

const sent = new Map<string, number>();
const delays: number[] = [];
const phones = uids.map((uid) => {
  const connection = new LocalConnection(services.url);
  connection.setToken(uid);
  connection.openStream('push', { params: () => ({}), onData: () => undefined });
  return { uid, connection, messaging: localMessaging(connection).createClient(uid) };
});
for (const { messaging } of phones) {
  messaging.subscribe(channel, {
    onMessage({ message }) {
      delays.push(performance.now() - (sent.get((message as { id: string }).id) ?? 0));
    },
  });
}
while ((await phones[0]?.messaging.hereNow(channel))?.occupancy !== MEMBERS) await wait(PAUSE_MS);

const write = async (id: string, { uid, connection, messaging }: (typeof phones)[number]) => {
  const message = makeGroupMessage({ id, body: `Bravo ${id}`, uid, name: uid });
  sent.set(id, performance.now());
  const timeToken = await messaging.publish({ channel, message });
  await localDatabase(connection).set(
    `groups/orchestra/group_messages/${id}`,
    toStoredMessage(message, timeToken, {}),
  );
  const push = { groupId: 'orchestra', message: message.body, isHighlight: false };
  await connection.post('/functions/http-pushGroupMessage', push);
};
for (let index = 0; index < MESSAGES; index++) {
  const phone = phones[(index * 37) % MEMBERS];
  if (phone) void write(`message${index}`, phone);
  await wait(PAUSE_MS);
}
await wait(1000);
const missing = MESSAGES * MEMBERS - delays.length;
if (missing > 0) console.error(`${missing} messages haven't arrived.`);
const slow = delays.toSorted((a, b) => b - a)[Math.floor(delays.length / 100)] ?? 0;
report(`A group of ${MEMBERS}: 99 of 100 messages arrive within`, slow, 'ms', 150);
await services.close();
rmSync(folder, { recursive: true });
process.exit(0);
