/*
 * Takes quest teams from invitation to reward, and tries out their chat, with a clock that is
 * moved by hand. A shared setup connects the services: requests go through registered functions,
 * emitted events report finished studios and visits, and moving the clock lets teams start and
 * expire. Progress comes from those events, so a test first emits them and then reads the team.
 * What happens before a team's start doesn't count, which is why many tests move the clock by a
 * minute before anything else.
 */
import type { ServerRequest } from '@/data/contract/ServerFunctions';
import type { QuestTeamResult } from '@/data/quests/contract/Quest';
import { DAY, HOUR, MINUTE } from '@/format/durations';
import { Clock } from '../../../services/Clock';
import { DocumentStore } from '../../../services/database/DocumentStore';
import { Events } from '../../../services/Events';
import { chatroomFunctions } from '../../../services/functions/chatrooms';
import { FunctionRegistry } from '../../../services/functions/FunctionRegistry';
import { questFunctions } from '../../../services/functions/quests';
import { Channels } from '../../../services/messaging/Channels';
import { countActivities } from '../../../services/quests/countActivities';
import { moveTeams } from '../../../services/quests/moveTeams';
import type { StoredStudio } from '../../../services/records';
import type { Services } from '../../../services/Services';
import { SYSTEM_ACCOUNT } from '../../../services/SYSTEM_ACCOUNT';

/**
 * Each test begins at this moment, and the expected times are sums that start from it.
 */
const NOW = Date.UTC(2026, 4, 1, 12);
/**
 * Two members are enough to start and three fill a team. XP goals are counted in tens: the target
 * 8 means 80 XP, so earning 50 XP adds 5.
 */
const QUEST = {
  name: 'Duet',
  description: '',
  imageUrl: '',
  minMembers: 2,
  maxMembers: 3,
  maxInvites: 2,
  reservationDurationMinutes: 60,
  questDurationMinutes: 24 * 60,
  objectives: [
    { type: 'player-xp', target: 8, description: 'Earn 80 XP' },
    { type: 'studio-visits', target: 1, description: 'Visit a studio' },
  ],
  reward: { items: [{ itemType: 'TOKEN', count: 5 }] },
};
/**
 * Has to begin with ana, because everybody after the first is made her friend.
 */
const PEOPLE = ['ana', 'ben', 'cem', 'dora'];

/** Ana is everybody's friend. */
function start() {
  const clock = new Clock(() => NOW);
  const store = new DocumentStore(clock);
  store.load({
    'quests/duet': QUEST,
    [`users/${SYSTEM_ACCOUNT.uid}`]: { name: 'Virel' },
    ...Object.fromEntries(PEOPLE.map((uid) => [`users/${uid}`, { name: uid, isPushEnabled: true }])),
    ...Object.fromEntries(PEOPLE.slice(1).map((uid) => [`users/ana/friends/${uid}`, {}])),
  });
  const functions = new FunctionRegistry(store, clock);
  const pushes = { send: jest.fn() };
  // Nothing is expected to be logged in these tests, so a log entry is turned into an error.
  const log = (text: string) => {
    throw new Error(text);
  };
  const events = new Events(log);
  const channels = new Channels(store, clock);
  // Only a part of the services exists here, which the cast hides. A function that starts to use
  // another one will find undefined.
  const services = { store, clock, events, channels, pushes, log } as unknown as Services;
  functions.register({ ...questFunctions(services), ...chatroomFunctions(services) });
  // Both are set up before the app is returned, so that they are in place for the first event and
  // the first move of the clock.
  countActivities(services);
  moveTeams(services);

  // A promise of never can be assigned to any type, so each caller can state the reply it expects.
  const quest = (uid: string, request: ServerRequest<'http-postQuestAction'>) =>
    functions.call('http-postQuestAction', request, uid) as Promise<never>;
  const chat = (uid: string, request: ServerRequest<'http-postChatroomAction'>) =>
    functions.call('http-postChatroomAction', request, uid) as Promise<never>;
  // Without an id this asks for the team that the person is in now. A team that has ended, or one
  // that they are merely invited to, has to be asked for by its id.
  const team = async (uid: string, teamId?: string): Promise<QuestTeamResult> =>
    quest(uid, { action: 'get', ...(teamId && { teamId }) });
  const notices = (uid: string) =>
    store.all(`users/${uid}/notifications`).map(({ data }) => data.notificationType);
  const studio = { authorId: 'ana', tag: 'harp', isPrivate: false } as StoredStudio;
  // Everybody plays in a studio of their own, and xp is given in full points, not in the tens of
  // the goals.
  const play = (uid: string, xp: number) =>
    events.emit('studio completed', {
      studioId: `by-${uid}`,
      studio: { ...studio, authorId: uid },
      minutes: 20,
      xp,
    });
  /** `earlier` are the minutes of earlier visits to the same studio. */
  const visit = (uid: string, minutes: number, earlier = 0) => {
    // The event carries this visit as well as the sum of all visits to the studio: visit('ben', 4,
    // 5) reports 4 minutes and a total of 9. XP equal the minutes, and the studio is Ana's each
    // time.
    const total = earlier + minutes;
    events.emit('visit completed', {
      studioId: 'by-ana',
      studio,
      uid,
      minutes,
      xp: minutes,
      total: { minutes: total, xp: total },
    });
  };
  return { clock, store, pushes, quest, chat, team, notices, play, visit };
}

/**
 * Compares the whole text of the message and leaves the error's code open.
 */
const refused = (text: string) => expect.objectContaining({ message: text });

/**
 * Ana is the one who invites because the friendships are stored on her side. She must not be in
 * another team at that time.
 */
async function createTeam(app: ReturnType<typeof start>, invitees: string[]) {
  const { team } = await app.quest('ana', { action: 'create', questId: 'duet', invitees });
  return (team as { id: string }).id;
}

describe('a quest', () => {
  it('is started with invited friends, completed together, and rewarded once', async () => {
    const app = start();
    const teamId = await createTeam(app, ['ben']);
    expect(app.notices('ben')).toEqual([29]);
    // An invitation doesn't make Ben a member, so he has no team yet.
    expect((await app.team('ben')).team).toBeUndefined();
    // Earned before the start, so these 100 XP must not count: after 50 more, the goal stands at 5
    // and not at 15.
    app.play('ana', 100);

    await app.quest('ben', { action: 'join', questId: 'duet', teamId });
    expect(app.notices('ana')).toEqual([30]);
    // With Ben nobody else is awaited, so the reservation ends at once and not after its 60
    // minutes. The start follows a minute later, and the end 24 hours after that.
    expect((await app.team('ana')).team).toMatchObject({
      members: ['ana', 'ben'],
      timeReservationEnded: new Date(NOW),
      timeStarted: new Date(NOW + MINUTE),
      timeEnded: new Date(NOW + MINUTE + DAY),
    });
    app.clock.moveTo(NOW + MINUTE);
    expect(app.notices('ben')).toEqual([29, 23]);

    // A second visit to the same studio brings newer figures, not another visit.
    app.visit('ben', 5);
    app.visit('ben', 4, 5);
    app.play('ana', 50);
    expect((await app.team('ben')).team?.progress).toMatchObject({
      'goal-1': { current: 5, target: 8 },
      'goal-2': { current: 1, target: 1 },
    });
    app.clock.moveTo(NOW + HOUR);
    // 30 XP lift the goal from 5 to 8 of 8. The visit is already done, so the quest is completed
    // at this moment and not at its planned end.
    app.play('ben', 30);
    const { team } = await app.team('ben', teamId);
    expect(team).toMatchObject({ isEnded: true, endReason: 'completed', timeEnded: new Date(NOW + HOUR) });
    expect(await app.team('ben')).toEqual({});

    // Lies beyond the planned end, to show that a completed team doesn't expire as well and that
    // nobody is rewarded twice.
    app.clock.moveTo(NOW + 3 * DAY);
    for (const uid of ['ana', 'ben']) {
      expect(app.notices(uid).filter((type) => type === 24 || type === 25)).toEqual([24]);
      expect(app.store.get(`rewards/${uid}`)?.open).toHaveLength(1);
      // The duration runs from the start, a minute after NOW, to the completion an hour after NOW,
      // which makes 59 minutes.
      expect(app.store.get(`users/${uid}/user_badges/duet`)).toMatchObject({
        completionCount: 1,
        fastestCompletionDuration: 59 * MINUTE,
        isSeen: false,
      });
    }
    await expect(
      app.quest('ana', { action: 'get-user-history-count', endReason: 'completed' }),
    ).resolves.toEqual({
      totalQuestCount: 1,
    });
  });

  it('starts after the reservation, even if nobody requests it, and expires on time', async () => {
    const app = start();
    const teamId = await createTeam(app, ['ben', 'cem']);
    await app.quest('ben', { action: 'join', questId: 'duet', teamId });
    // Two members would be enough, but Cem's invitation is still open, so no start is set yet.
    expect((await app.team('ana')).team?.timeStarted).toBeUndefined();
    // The third place is held for Cem.
    const { team: other } = (await app.quest('dora', { action: 'join', questId: 'duet' })) as QuestTeamResult;
    expect(other?.members).toEqual(['dora']);

    // A single jump passes the end of the reservation, the start and the end. The team has to keep
    // the planned times, not the time of the jump: 60 minutes of reservation plus one give the
    // start, and a day more the end.
    app.clock.moveTo(NOW + 5 * DAY);
    expect((await app.team('ana', teamId)).team).toMatchObject({
      timeStarted: new Date(NOW + HOUR + MINUTE),
      timeEnded: new Date(NOW + HOUR + MINUTE + DAY),
      endReason: 'expired',
    });
    expect(app.notices('ben')).toEqual([29, 23, 25]);
    await expect(app.quest('cem', { action: 'join', questId: 'duet', teamId })).rejects.toEqual(
      refused('Your invitation has expired.'),
    );
    // Dora's team still waits, and has room now.
    await app.quest('cem', { action: 'join', questId: 'duet' });
    expect((await app.team('dora')).team).toMatchObject({ members: ['dora', 'cem'], isEnded: false });
  });

  it('counts only what members do after its start, even in a studio that they have visited before', async () => {
    const app = start();
    const teamId = await createTeam(app, ['ben']);
    // The goals are written straight into the team because the quest has none for a listener's XP.
    // The target of 2 visits leaves room to notice if one studio were counted twice.
    app.store.update(`quest_teams/${teamId}`, {
      progress: {
        xp: { type: 'listener-xp', current: 0, target: 8, description: '' },
        visits: { type: 'studio-visits', current: 0, target: 2, description: '' },
      },
    });
    await app.quest('ben', { action: 'join', questId: 'duet', teamId });
    // Comes before the start, so neither its minutes nor its XP may count.
    app.visit('ben', 90);
    app.clock.moveTo(NOW + MINUTE);
    app.visit('ben', 0, 90); // too short to count
    expect((await app.team('ben')).team?.progress).toMatchObject({ visits: { current: 0 } });
    app.visit('ben', 2, 90);
    // Together with the 2 minutes before, this makes one visit of 5 minutes since the start: 5 XP
    // are 0.5 of a goal's unit, and the studio counts once.
    app.visit('ben', 3, 92);
    expect((await app.team('ben')).team?.progress).toMatchObject({
      xp: { current: 0.5 },
      visits: { current: 1 },
    });
    const { data } = (await app.quest('ana', { action: 'activities', teamId })) as { data: object[] };
    // The total is 5 minutes and not 95, since the 90 from before the start are left out.
    expect(data[0]).toMatchObject({ userId: 'ben', metadata: { totalMinutes: 5, xp: 0.5 } });
  });

  it('waits for others again if too few members are left before the start', async () => {
    const app = start();
    const teamId = await createTeam(app, ['ben']);
    await app.quest('ben', { action: 'join', questId: 'duet', teamId });
    // The time is set as soon as the start is planned, although it is still a minute away.
    expect((await app.team('ana')).team?.timeStarted).toBeDefined();
    // One member is fewer than the quest's minimum, so the planned start has to be withdrawn, or
    // Ana would start alone once the clock moves.
    await app.quest('ben', { action: 'leave' });
    app.clock.moveTo(NOW + HOUR);
    expect((await app.team('ana')).team).not.toHaveProperty('timeStarted');
    expect(app.notices('ana')).not.toContain(23);

    await app.quest('dora', { action: 'join', questId: 'duet' });
    // The original reservation is over by now, so the new start is a minute after Dora joins, at
    // NOW + HOUR.
    expect((await app.team('ana')).team).toMatchObject({
      members: ['ana', 'dora'],
      timeStarted: new Date(NOW + HOUR + MINUTE),
    });
  });

  it('matches people neither with a team that waits for friends nor across a block', async () => {
    const app = start();
    const join = async (uid: string) => {
      const { team } = (await app.quest(uid, { action: 'join', questId: 'duet' })) as QuestTeamResult;
      return team?.members;
    };
    await createTeam(app, ['ben']);
    // One member and one invitation leave the third place free, yet Cem gets a team of his own
    // while Ana's waits for Ben.
    expect(await join('cem')).toEqual(['cem']);
    app.store.set('users/cem/blocked/dora', {});
    expect(await join('dora')).toEqual(['dora']);
    // Works in the other direction than the block above: there a member had blocked the newcomer,
    // here the newcomer has blocked a member. That leaves Dora's team for Ben, who asks for no
    // particular one.
    app.store.set('users/ben/blocked/cem', {});
    expect(await join('ben')).toEqual(['dora', 'ben']);
  });

  it('no longer invites people who have blocked the inviter, or are blocked by them', async () => {
    const app = start();
    const teamId = await createTeam(app, ['ben', 'cem']);
    // The block comes after the invitation, which is then gone although nobody has withdrawn it.
    app.store.set('users/ana/blocked/ben', {});
    expect((await app.team('ben', teamId)).team?.invites).toEqual([{ inviteeId: 'cem', inviterId: 'ana' }]);
    await expect(app.quest('ben', { action: 'join', questId: 'duet', teamId })).rejects.toEqual(
      refused('You need an invitation to this team.'),
    );
    // Nobody else is awaited.
    await app.quest('cem', { action: 'join', questId: 'duet', teamId });
    expect((await app.team('ana')).team?.timeStarted).toBeDefined();
  });

  it('ends when its last member leaves, and allows only one team at a time and only friends', async () => {
    const app = start();
    const teamId = await createTeam(app, ['ben']);
    const create = (uid: string, invitees: string[]) =>
      app.quest(uid, { action: 'create', questId: 'duet', invitees });
    // Ana's first team hasn't started, but being in it is enough for a refusal.
    await expect(create('ana', ['cem'])).rejects.toEqual(
      refused('You can only join one quest team at a time.'),
    );
    // Friendship is looked up on the inviter's side, and the setup stores it only for Ana. She
    // could invite Cem, but he can't invite her.
    await expect(create('cem', ['ana'])).rejects.toEqual(refused('You can only invite your friends.'));
    await expect(app.quest('cem', { action: 'join', questId: 'duet', teamId })).rejects.toEqual(
      refused('You need an invitation to this team.'),
    );
    await app.quest('ben', { action: 'join', questId: 'duet', teamId });
    app.clock.moveTo(NOW + HOUR);
    await expect(app.quest('ana', { action: 'leave' })).resolves.toEqual({});
    // The team started at NOW + MINUTE, so losing a member no longer sends it back to waiting, and
    // it goes on with Ben alone.
    expect((await app.team('ben')).team).toMatchObject({ members: ['ben'], isEnded: false });
    await app.quest('ben', { action: 'leave' });
    // Whoever leaves last stays listed in the forfeited team, while Ana, who left earlier, is gone
    // from it.
    expect((await app.team('ben', teamId)).team).toMatchObject({ endReason: 'forfeited', members: ['ben'] });
    await expect(create('ana', ['cem'])).resolves.toHaveProperty('team.members', ['ana']);
  });

  it('shows its activities only to members, and a clap counts once and survives newer figures', async () => {
    const app = start();
    const teamId = await createTeam(app, ['ben']);
    await app.quest('ben', { action: 'join', questId: 'duet', teamId });
    app.clock.moveTo(NOW + 2 * MINUTE);
    app.visit('ben', 5);
    const list = async (uid: string) => {
      const { data } = (await app.quest(uid, { action: 'activities', teamId })) as {
        data: { id: string; type: string; reactions?: Record<string, object[]> }[];
      };
      return data;
    };
    const [visit] = await list('ana');
    const clap = (uid: string) =>
      app.quest(uid, { action: 'add-activity-reaction', teamId, activityId: visit?.id ?? '' });
    await clap('ana');
    await clap('ana');
    // The visit is Ben's own, so he can't clap for it.
    await expect(clap('ben')).rejects.toEqual(refused('Others clap for you.'));
    // Brings newer figures for the same activity, whose total goes from 5 to 9 minutes. Writing
    // them must not wipe out the clap that is kept with it.
    app.visit('ben', 4, 5);
    expect((await list('ben'))[0]).toMatchObject({
      type: 'studio-listen',
      metadata: { totalMinutes: 9 },
      reactions: { '👏': [{ userId: 'ana' }] },
    });
    await expect(list('cem')).rejects.toMatchObject({ code: 'permission-denied' });
  });
});

describe('the team’s chat', () => {
  async function open() {
    const app = start();
    const teamId = await createTeam(app, ['ben']);
    await app.quest('ben', { action: 'join', questId: 'duet', teamId });
    // Asks for access anew each time, since a token stops working after a while. The chatroom goes
    // by the team's id.
    const enter = async (uid: string) => {
      const { chatroomAccess } = await app.team(uid);
      return { chatroomId: teamId, token: chatroomAccess?.token ?? '' };
    };
    const say = async (uid: string, body: string, parentId?: string) => {
      // Gives each message a time of its own, a second after the last, so that the order from
      // newest to oldest is certain.
      app.clock.moveTo(app.clock.now() + 1000);
      await app.chat(uid, {
        ...(await enter(uid)),
        action: 'send-message',
        body,
        ...(parentId && { parentId }),
      });
    };
    // The extra fields come last and can therefore replace the limit of two messages per page.
    const read = async (uid: string, more: object = {}) =>
      (await app.chat(uid, { ...(await enter(uid)), action: 'read-messages', limit: 2, ...more })) as {
        messages: {
          id: string;
          body: string;
          replyCount: number;
          reactionsCount: object;
          reactionsSelf: object;
        }[];
        unreadMessageCount: number;
        nextCursor?: string;
      };
    return { ...app, teamId, enter, say, read };
  }

  it('is paged, with replies, reactions and the number of unread messages', async () => {
    const { chat, enter, say, read, store } = await open();
    // Sent one after the other, because the pages below depend on the order.
    for (const body of ['one', 'two', 'three']) await say('ana', body);
    const first = await read('ben');
    expect(first.messages.map(({ body }) => body)).toEqual(['three', 'two']);
    // Counts all three messages, although the page holds only two of them.
    expect(first.unreadMessageCount).toBe(3);
    const [three, two] = first.messages.map(({ id }) => id) as [string, string];
    expect((await read('ben', { cursor: first.nextCursor })).messages.map(({ body }) => body)).toEqual([
      'one',
    ]);

    // Just one message, 'three', is newer than the one given as read.
    expect((await read('ben', { lastReadMessageId: two })).unreadMessageCount).toBe(1);
    // With this id the count stays at 1 and doesn't go back up to 3.
    expect((await read('ben', { lastReadMessageId: '1' })).unreadMessageCount).toBe(1);

    // Holds everything except the action, so the same object serves to add the reaction and to
    // take it away.
    const like = { ...(await enter('ben')), messageId: three, value: '❤️' };
    await chat('ben', { ...like, action: 'add-reaction' });
    // The repeat adds nothing: the count read below is still 1.
    await chat('ben', { ...like, action: 'add-reaction' });
    await say('ben', 'a reply', three);
    // The reply is newer, but the first message here is still 'three'. Replies appear under their
    // parent and in its replyCount, not in the main list.
    const [liked] = (await read('ana')).messages;
    expect(liked).toMatchObject({ replyCount: 1, reactionsCount: { '❤️': 1 }, reactionsSelf: {} });
    expect((await read('ana', { parentId: three })).messages).toMatchObject([{ body: 'a reply' }]);
    await chat('ben', { ...like, action: 'delete-reaction' });
    const remove = async (uid: string) =>
      chat(uid, { ...(await enter(uid)), action: 'delete-message', messageId: two });
    await expect(remove('ben')).rejects.toMatchObject({ code: 'permission-denied' });
    await remove('ana');
    // With 'two' deleted, 'one' moves up to the first page.
    expect((await read('ben')).messages).toMatchObject([
      { body: 'three', reactionsCount: {} },
      { body: 'one' },
    ]);
    // Ben's reply disappears together with his account, both from the count and from the thread.
    store.update('users/ben', { isDeleted: true });
    expect((await read('ana')).messages).toMatchObject([{ body: 'three', replyCount: 0 }, { body: 'one' }]);
    expect((await read('ana', { parentId: three })).messages).toEqual([]);
  });

  it('is closed to others and to members who have opted out, and read-only after the quest', async () => {
    const { chat, clock, enter, quest, say, team, teamId } = await open();
    const access = await enter('ana');
    await expect(chat('cem', { ...access, action: 'get' })).rejects.toMatchObject({
      code: 'permission-denied',
    });
    // Ben is a member, but the token was given to Ana. It is refused with another code than Cem
    // gets, who has no place in the team at all.
    await expect(chat('ben', { ...access, action: 'get' })).rejects.toMatchObject({
      code: 'failed-precondition',
    });
    // An hour is enough for the kept token to run out. Further down, Ana gets in again with a new
    // one.
    clock.moveTo(clock.now() + HOUR);
    await expect(chat('ana', { ...access, action: 'get' })).rejects.toMatchObject({
      code: 'failed-precondition',
    });

    // Leaving the chat is not leaving the quest: Ben stays a member and merely loses his access to
    // the room.
    await chat('ben', { action: 'leave', chatroomId: teamId });
    expect(await team('ben')).toMatchObject({ team: { members: ['ana', 'ben'] }, member: {} });
    expect((await team('ben')).chatroomAccess).toBeUndefined();
    await expect(chat('ana', { ...(await enter('ana')), action: 'get' })).resolves.toMatchObject({
      unavailableUserIds: ['ben'],
    });

    await quest('ben', { action: 'leave' });
    // The last member is gone, which ends the quest. From then on the team has to be asked for by
    // its id, and its chat can be read but not written to.
    await quest('ana', { action: 'leave' });
    expect((await team('ana', teamId)).chatroomAccess?.permissions).toEqual({
      canRead: true,
      canWrite: false,
    });
    await expect(say('ana', 'too late')).rejects.toBeDefined();
  });
});
