import type { ServerReply } from '@/data/contract/ServerFunctions';
import { NOON, signIn, start } from './support/device';

type Live = ServerReply<'http-getLiveNow'>;

/** The seeded community as Selma sees it, with helpers for opening more studios. */
async function lookAround() {
  const { url } = await start();
  const own = await signIn(url, 'selma');
  const write = (path: string, data: object) => own.write({ [path]: data });
  const open = (id: string, authorId: string, fields: object = {}) =>
    write(`studios/${id}`, { authorId, tag: 'harp', timeCreated: new Date(NOON), isEnded: false, ...fields });
  const list = async (category: string, more: object = {}) => {
    const { categories } = await own.call<Live>('http-getLiveNow', { categories: [{ category, ...more }] });
    const { studios = [], nextCursor } = categories[category] ?? {};
    return { ids: studios.map(({ id }) => id), nextCursor };
  };
  const visit = async (userId: string) =>
    (await own.call<ServerReply<'http-getUserStudio'>>('http-getUserStudio', { userId })).userStudio?.id;
  return { write, open, list, visit };
}

test('only studios that the user may join are listed', async () => {
  const { write, open, list, visit } = await lookAround();
  await open('open', 'hannah');
  await open('own', 'selma');
  await open('over', 'kwame', { isEnded: true });
  await open('private', 'diego', { isPrivate: true });
  await open('invited', 'nell', { isPrivate: true, invites: ['selma'] });
  await write('users/elif/blocked/selma', { timeCreated: new Date(NOON) });
  await open('closed-to-her', 'elif');
  await write('users/selma/blocked/wei', { timeCreated: new Date(NOON) });
  await open('blocked', 'wei');
  const { ids } = await list('instrument', { instrument: 'harp' });
  expect(ids.sort()).toEqual(['invited', 'open']);
  const visited = await Promise.all(['nell', 'diego', 'elif'].map(visit));
  expect(visited).not.toContain('private');
  expect(visited).not.toContain('closed-to-her');
  expect(visited).toContain('invited');
});

test('people whom the user follows and those of the quest team have lists of their own', async () => {
  const { write, open, list } = await lookAround();
  await write('users/selma/following/nell', { timeCreated: new Date(NOON) });
  await open('followed', 'nell');
  await open('teammate', 'kwame');
  await open('stranger', 'imani');
  const { ids } = await list('studio_activity');
  expect(ids).toContain('followed');
  expect(ids).not.toContain('stranger');
  expect((await list('people_quest_team')).ids).toEqual(['teammate']);
});

test('the next page continues after the previous one, even if a studio has closed since', async () => {
  const { open, list } = await lookAround();
  const harps = (cursor?: unknown) => list('instrument', { instrument: 'harp', limit: 2, cursor });
  const authors = ['hannah', 'kwame', 'diego', 'nell'];
  for (const [age, uid] of authors.entries())
    await open(uid, uid, { timeCreated: new Date(NOON - age * 1000) });
  const first = await harps();
  expect(first.ids).toEqual(['hannah', 'kwame']);
  await open('kwame', 'kwame', { isEnded: true });
  const second = await harps(first.nextCursor);
  expect(second).toEqual({ ids: ['diego', 'nell'], nextCursor: undefined });
});
