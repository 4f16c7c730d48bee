import { QueryClient } from '@tanstack/react-query';
import { installServices, type Services } from '@/base/services';
import { type MeRecord, userMeAuthConverter } from '@/data/users/contract/MeRecord';
import { CURRENT_USER_KEY } from '@/data/users/currentUser';
import { followWrites, getFollowStats, getFollowStatsKey } from '@/data/users/follows';
import { ownWrites } from '@/data/users/ownWrites';
import { type Device, signIn, start, wait } from './support/device';

// Hooks in the same modules need a phone.
jest.mock('@/base/navigation/useScreenFocus', () => ({}));
jest.mock('@/platform/device/randomUuid', () => ({ randomUuid: () => 'uuid' }));

const ME = 'selma';
const queryClient = new QueryClient();
const cachedMe = () => queryClient.getQueryData<{ data: MeRecord }>(CURRENT_USER_KEY)?.data;

let own: Device;
const readMe = async () => (await own.database.get(`users/${ME}`)).data ?? {};

beforeAll(async () => {
  const { url } = await start();
  own = await signIn(url, ME);
  const errors = { captureMessage: jest.fn() };
  installServices({ ...own, errors } as unknown as Services);
  queryClient.setQueryData(CURRENT_USER_KEY, { data: userMeAuthConverter(await readMe(), ME) });
});

afterAll(() => queryClient.clear());

test('a text typed with 40 keystrokes while the database fails is stored completely', async () => {
  const note = 'Bars 12 to 16 slowly, left hand alone....';
  await own.control('fault', { target: `write users/${ME}`, fail: 'unavailable', times: 2 });
  const { onUpdateBasic } = ownWrites(queryClient, ME);
  const writes = [];
  for (let length = 1; length <= note.length; length++) {
    writes.push(onUpdateBasic(note.slice(0, length), 'bio'));
    await wait(20);
  }
  expect(new Set(await Promise.all(writes))).toEqual(new Set(['written']));
  expect((await readMe()).bio).toBe(note);
  expect(cachedMe()?.bio).toBe(note);
});

test('an entry is added to the stored list, whatever this device last read', async () => {
  const { onEarnItem, onUpdateFields, onUpdateStored } = ownWrites(queryClient, ME);
  await own.database.update(`users/${ME}`, { earnedItems: ['room_01,2', 'from-another-phone'] });
  await Promise.all([onEarnItem('fte-league'), onEarnItem('fte_quests'), onEarnItem('room_01,2')]);
  expect((await readMe()).earnedItems).toEqual([
    'room_01,2',
    'from-another-phone',
    'fte-league',
    'fte_quests',
  ]);
  expect(cachedMe()?.earnedItems).toEqual(expect.arrayContaining(['fte-league', 'fte_quests']));

  await onUpdateStored('onboardPlayerState', () => 4);
  await onUpdateStored('onboardPlayerState', (stored = 0) => Math.max(stored, 2));
  expect((await readMe()).onboardPlayerState).toBe(4);

  const onDone = jest.fn();
  await expect(onUpdateFields({ bio: 'x', xpCount: 1_000_000 }, onDone)).resolves.toBe('failed');
  expect(onDone).not.toHaveBeenCalled();
  expect(cachedMe()?.bio).not.toBe('x');
});

test('after each step, the cached relation matches that of the services', async () => {
  const { onFollowUpdate, onUnfollowUpdate, onBlockUpdate, onAlertUpdate } = followWrites(queryClient, ME);
  const { documents } = await own.database.query({ collection: 'users_public', limit: 60 });
  const following = await own.database.query({ collection: `users/${ME}/following` });
  const known = [ME, ...following.documents.map(({ id }) => id)];
  const other = documents.find(({ id, data }) => !known.includes(id) && !data.isDeleted)?.id ?? '';
  const key = getFollowStatsKey(other);
  queryClient.setQueryData(key, await getFollowStats(other));

  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  await expect(onAlertUpdate(other, true)).resolves.toBe('missing');
  expect(queryClient.getQueryData(key)).toEqual(await getFollowStats(other));

  for (const step of [
    () => onFollowUpdate(other),
    () => onAlertUpdate(other, false),
    () => onUnfollowUpdate(other),
    () => onFollowUpdate(other),
    () => onBlockUpdate({ uid: other }, true),
  ]) {
    await step();
    expect(queryClient.getQueryData(key)).toEqual(await getFollowStats(other));
    expect(cachedMe()?.followingCount).toBe((await readMe()).followingCount);
  }
  expect(cachedMe()?.blocklist).toContain(other);
  await expect(onFollowUpdate(other)).resolves.toBe('failed');

  await onBlockUpdate({ uid: other }, false);
  expect(queryClient.getQueryData(key)).toMatchObject({ isBlocked: false, isFollowing: false });
  expect(cachedMe()?.blocklist).toEqual((await readMe()).blocklist);
});
