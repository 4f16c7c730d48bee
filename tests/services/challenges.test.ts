import type { UserBadgeList } from '@/data/progress/contract/badges';
import type { ClaimedReward, RewardsList } from '@/data/shop/contract/Reward';
import { DAY, HOUR, MINUTE } from '@/format/durations';
import { drawPicture } from '../../services/pictures/drawPicture';
import { type Device, NOON, signIn, start } from './support/device';

const challengeId = 'long-evenings';
const HIGHLIGHTS = `challenges/${challengeId}/challenge_highlights`;
const refused = { code: 'permission-denied' };
const act = <T>(own: Device, action: string, more = {}) =>
  own.call<T>('http-postChallengeAction', { action, challengeId, ...more });

test('a member’s public studio counts on the leaderboard of its instrument, and a visit on that for listening', async () => {
  const { url } = await start();
  const [oskar, selma] = [await signIn(url, 'oskar'), await signIn(url, 'selma')];
  await expect(act(oskar, 'set-alert', { isAlert: true })).rejects.toMatchObject({
    code: 'failed-precondition',
  });
  const joined = await act<object>(oskar, 'join');
  expect(await act(oskar, 'join')).toEqual(joined);

  const times = { timeCreated: new Date(NOON - 6 * MINUTE), isEnded: false };
  const heard = async () =>
    Number((await selma.database.get(`challenges/${challengeId}/challenge_members/selma`)).data?.progressXp);
  const before = await heard();
  const room = { authorId: 'oskar', tag: 'harp', challengeId, isPrivate: false, invites: [], blocklist: [] };
  await oskar.write({ 'studios/harp': { ...room, ...times } });
  await oskar.write({ 'studios/harp/listeners/selma': { tag: 'violin', ...times } });
  await oskar.write({ 'studios/harp': { isEnded: true } });
  await oskar.control('clock', { ahead: 2000 });

  const board = await act<{ leaderboard: object[]; ranking: number }>(oskar, 'leaderboard', {
    leaderboard: 'harp',
    limit: 40,
  });
  expect(board.leaderboard[board.ranking - 1]).toMatchObject({ uid: 'oskar', progressMinutes: 6 });
  expect(await heard()).toBeCloseTo(before + 0.6);
});

test('a visit counts for the challenge that ran when the studio opened, though the listener has joined the next', async () => {
  const { url } = await start();
  const selma = await signIn(url, 'selma');
  const end = new Date(NOON + HOUR);
  await selma.write({
    [`challenges/${challengeId}`]: { timeEnded: end },
    'challenges/bright-mornings': { timeStarted: end },
  });
  const member = `challenges/${challengeId}/challenge_members/selma`;
  const heard = async () => Number((await selma.database.get(member)).data?.progressMinutes);
  const before = await heard();
  const times = { timeCreated: new Date(NOON), isEnded: false };
  const room = { authorId: 'oskar', tag: 'harp', isPrivate: false, invites: [], blocklist: [] };
  await selma.write({ 'studios/harp': { ...room, ...times } });
  await selma.write({ 'studios/harp/listeners/selma': { tag: 'violin', ...times } });
  await selma.control('clock', { now: NOON + HOUR + 5 * MINUTE });
  await act(selma, 'join', { challengeId: 'bright-mornings' });
  await selma.write({ 'studios/harp/listeners/selma': { isEnded: true } });
  expect(await heard()).toBe(before + 65);
});

test('a studio has the id of the challenge for which it counts, a private one only once it becomes public', async () => {
  const { url } = await start();
  const oskar = await signIn(url, 'oskar');
  await act(oskar, 'join');
  const open = async (isPrivate: boolean) => {
    const draft = { action: 'create', isPrivate, bio: '', currentSongId: '' };
    const { studio } = await oskar.call<{ studio: { id: string } }>('http-postStudioAction', draft);
    return `studios/${studio.id}`;
  };
  const named = async (path: string) => (await oskar.database.get(path)).data?.challengeId;
  const path = await open(true);
  expect(await named(path)).toBe('');
  await oskar.database.update(path, { isPrivate: false });
  expect(await named(path)).toBe(challengeId);

  await oskar.control('clock', { ahead: 30 * 24 * 60 * MINUTE });
  expect(await named(await open(false))).toBe('');
});

test('after a challenge, members get a badge, a golden one for the best, and a chest for their XP', async () => {
  const { url } = await start();
  const [oskar, selma] = [await signIn(url, 'oskar'), await signIn(url, 'selma')];
  await act(oskar, 'join');
  const progress = { progressXp: 400, progressXpByInstrument: { violin: 400 } };
  await selma.write({ [`challenges/${challengeId}/challenge_members/selma`]: progress });
  const getBadge = async (own: Device) => {
    const { badgeTypes } = await own.call<UserBadgeList>('http-postUserBadgeAction', {
      action: 'list-badges',
    });
    return badgeTypes.challenge.badges.find((badge) => badge.challengeId === challengeId);
  };
  const listChests = async (own: Device) =>
    (await own.call<RewardsList>('http-getRewards')).rewards.filter(({ source }) => source === 'challenge');

  await selma.control('clock', { ahead: 9 * DAY + 2 * HOUR });
  expect(await getBadge(selma)).toBeUndefined(); // the last studios may still count
  await selma.control('clock', { ahead: 2 * DAY });
  expect(await getBadge(selma)).toMatchObject({ name: 'Long Evenings', isShiny: true, xpCount: 4000 });
  expect(await getBadge(oskar)).toMatchObject({ isShiny: false, xpCount: 0 });
  expect([await listChests(selma), await listChests(oskar)]).toEqual([
    [{ source: 'challenge', rewardId: challengeId }],
    [],
  ]);
  const claimed = await selma.call<{ reward: ClaimedReward }>('http-postClaimReward', {
    source: 'challenge',
    rewardId: challengeId,
  });
  expect(claimed).toMatchObject({ reward: { title: 'Silver treasure chest' } });
  expect(drawPicture(claimed.reward.imageUrl)).not.toBeNull();
});

test('organisers write highlights, and everybody likes and replies only in their own name', async () => {
  const { url } = await start();
  const [amara, selma] = [await signIn(url, 'amara'), await signIn(url, 'selma')];
  const path = `${HIGHLIGHTS}/new`;
  const none = { like: [], remove: [], reply: [] };
  const said = {
    body: 'Hello',
    messageType: 'TEXT',
    isRemoved: false,
    reactions: none,
    timeCreated: new Date(),
  };
  const like = (...uids: string[]) => ({
    reactions: { ...none, like: uids.map((uuid) => ({ uuid, actionTimetoken: '' })) },
  });
  const reply = { body: 'Yes', isRemoved: false, authorAvatarUrl: '', timeCreated: new Date() };

  await expect(selma.database.set(path, { ...said, authorId: 'selma' })).rejects.toMatchObject(refused);
  await amara.database.set(path, { ...said, authorId: 'amara' });
  await selma.database.update(path, like('selma'));
  await expect(amara.database.update(path, like('amara'))).rejects.toMatchObject(refused);
  await expect(
    selma.database.set(`${path}/thread_replies/a`, { ...reply, authorId: 'amara' }),
  ).rejects.toMatchObject(refused);
  await expect(
    selma.database.set(`${path}/thread_replies/a`, { ...reply, authorId: 'selma', isHighlight: true }),
  ).rejects.toMatchObject(refused);
  await selma.database.set(`${path}/thread_replies/a`, { ...reply, authorId: 'selma' });
  expect((await selma.database.get(path)).data).toMatchObject({ replyCount: 1, ...like('selma') });
  await expect(selma.call('http-pushChallengeMessage', { challengeId, message: 'Hi' })).rejects.toMatchObject(
    refused,
  );
});
