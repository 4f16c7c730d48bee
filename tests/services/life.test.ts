import type { QuestTeamResult } from '@/data/quests/contract/Quest';
import { HOUR } from '@/format/durations';
import type { HistoryItem } from '@/platform/messaging/Messaging';
import { type Device, signIn, start } from './support/device';

const BEAT_MS = 10_000;

/** Advances the clock in small steps. Seeded people act only once in a single jump. */
async function pass(own: Device, minutes: number, onBeat: () => Promise<void> = async () => undefined) {
  for (let beat = 0; beat < minutes * 6; beat++) {
    await own.control('clock', { ahead: BEAT_MS });
    await onBeat();
  }
}

const getLive = async (own: Device) =>
  (
    await own.call<{ categories: { all: { studios: { id: string; authorId: string }[] } } }>(
      'http-getLiveNow',
      { categories: [{ category: 'all' }] },
    )
  ).categories.all.studios.filter(({ authorId }) => authorId !== 'paolo');

const readChat = (own: Device, studioId: string) =>
  own.connection.post<HistoryItem[]>('/messaging/history', { channel: `studio.${studioId}`, count: 200 });

test("somebody is always live, players take turns, and listeners don't repeat themselves", async () => {
  const { url } = await start({ hasLife: true });
  const own = await signIn(url, 'selma');
  const players = new Set<string>();
  const studios = new Set<string>();
  await pass(own, 60, async () => {
    const live = await getLive(own);
    expect([1, 2]).toContain(live.length);
    for (const { id, authorId } of live) {
      players.add(authorId);
      studios.add(id);
    }
  });
  expect(players.size).toBeGreaterThanOrEqual(4);

  const said: string[] = [];
  for (const id of studios) {
    const chat = await readChat(own, id);
    const lines = chat.flatMap(({ customMessageType, message }) =>
      customMessageType === 'MESSAGE_STUDIO' ? [(message as { body: string }).body] : [],
    );
    const sentences = lines.filter((line) => /[a-z]/.test(line));
    expect(new Set(sentences).size).toBe(sentences.length);
    said.push(...lines);
    const ended = chat.filter(({ customMessageType }) => customMessageType === 'TELEPORT_STUDIO');
    expect(ended.length).toBeLessThanOrEqual(1);
  }
  expect(said.length).toBeGreaterThan(20);
  expect(said.length).toBeLessThan(200);
}, 60_000);

test('a new studio gets listeners, but seeded people are no longer simulated once they have signed in', async () => {
  const { url } = await start({ hasLife: true });
  const own = await signIn(url, 'selma');
  await signIn(url, 'lucia');
  const { studio } = await own.call<{ studio: { id: string } }>('http-postStudioAction', {
    action: 'create',
    bio: '',
    currentSongId: '',
  });
  let most = 0;
  await pass(own, 10, async () => {
    const reply = await own.call<{ studio: { listenerCount: number } }>('http-postStudioAction', {
      action: 'ping',
      studioId: studio.id,
    });
    most = Math.max(most, reply.studio.listenerCount);
  });
  expect(most).toBe(2);
  expect((await readChat(own, studio.id)).length).toBeGreaterThan(1);
  // Lucia is no longer simulated: nobody pings or plays for her.
  const turns = await getLive(own);
  expect(turns.filter(({ id }) => id !== 'lucia-live').every(({ authorId }) => authorId !== 'lucia')).toBe(
    true,
  );
}, 60_000);

test('after a week without the services, the others have practised and are in the leagues of the new week', async () => {
  const { url } = await start({ hasLife: true });
  const own = await signIn(url, 'selma');
  const list = async (collection: string) => (await own.database.query({ collection })).documents;
  const before = (await list('users/hannah/user_studios_played')).length;
  await own.control('clock', { ahead: 7 * 86_400_000 });
  expect((await list('users/hannah/user_studios_played')).length - before).toBeGreaterThan(2);
  const { rank, setId } = (await (await signIn(url, 'hannah')).database.get('users/hannah')).data ?? {};
  expect((await list(`ranks/${rank}/sets/${setId}/set_users`)).length).toBeGreaterThan(5);
  expect((await own.database.get('users/selma')).data).toMatchObject({ setId: '' });
});

test('simulated teammates join, so that a quest starts, and answer in its chat', async () => {
  const { url } = await start({ hasLife: true });
  const own = await signIn(url, 'paolo');
  const ask = (request: object) => own.call<QuestTeamResult>('http-postQuestAction', request);
  await ask({ action: 'create', questId: 'lantern-walk', invitees: ['hannah', 'grace'] });
  await pass(own, 10);
  const { team, chatroomAccess } = await ask({ action: 'get' });
  // Hannah is already on a quest, so the place reserved for her has to expire first.
  expect(team?.members).toEqual(['paolo', 'grace']);
  await own.control('clock', { ahead: HOUR });
  expect((await ask({ action: 'get' })).team?.timeStarted).toBeDefined();

  const chat = {
    chatroomId: chatroomAccess?.id,
    token: (await ask({ action: 'get' })).chatroomAccess?.token,
  };
  const read = async () =>
    (
      await own.call<{ messages: { authorId: string }[] }>('http-postChatroomAction', {
        ...{ ...chat, action: 'read-messages', limit: 100 },
      })
    ).messages.map(({ authorId }) => authorId);
  for (let message = 0; message < 3; message += 1) {
    await own.call('http-postChatroomAction', { ...chat, action: 'send-message', body: 'Ready?' });
    await pass(own, 1);
  }
  expect(await read()).toContain('grace');
}, 60_000);
