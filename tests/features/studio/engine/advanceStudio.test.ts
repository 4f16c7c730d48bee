/*
 * Checks how advanceStudio turns a session, an input and a scene into a new session and a list of
 * effects. Small builders make the inputs, and play feeds them in order, carries the session and
 * the studio record from step to step and collects the effects. The tests then compare the record,
 * the chat lines or the effects. Messages share one rising timetoken, so the order in which they
 * are built, not played, decides which is newer.
 */
import type { StudioConnectionData } from '@/data/studios/contract/StudioConnectionData';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { advanceStudio } from '@/features/studio/engine/advanceStudio';
import type { StudioEvent } from '@/features/studio/engine/public/StudioEvent';
import {
  newStudioSession,
  type StudioEffect,
  type StudioInput,
  type StudioScene,
} from '@/features/studio/engine/StudioSession';

const TEN = new Date('2026-03-01T10:00:00Z');
const BREAK = new Date('2026-03-01T10:05:00Z');

const studio = {
  id: 's1',
  authorId: 'player',
  author: { uid: 'player', name: 'Ada' },
  tag: 'piano',
  timeCreated: TEN,
  timeBreaked: null,
  isEnded: false,
  isPrivate: false,
  nextStudioId: undefined,
  blocklist: ['blocked'],
} as unknown as StudioRecord;

const reply = (fields: Partial<StudioConnectionData> = {}): StudioConnectionData => ({
  id: 's1',
  timeCreated: TEN.getTime(),
  isEnded: false,
  isPrivate: false,
  listenerCount: 0,
  ...fields,
});

/**
 * As a number, 17000000000000000 + 1 would round back to the same value, and two messages would
 * share a token.
 */
let timetoken = 17000000000000000n;
const message = (publisher: string, type: string, fields: object = {}): StudioInput => {
  timetoken += 1n;
  const event: StudioEvent = {
    publisher,
    timetoken: String(timetoken),
    customMessageType: type,
    message: { type, ...fields },
  };
  return { type: 'message', event };
};

/**
 * Applies the inputs one after another, with each patch applied to the cached record. In the public records, people
 * are named after their ids.
 */
function play(inputs: StudioInput[], scene: Partial<StudioScene> = {}) {
  let session = newStudioSession;
  let record = scene.studio ?? studio;
  const effects: StudioEffect[] = [];
  const queue = [...inputs];
  for (let input = queue.shift(); input; input = queue.shift()) {
    // The studio is set last, so the patched record wins over the one in the scene, which is just
    // the starting point.
    const step = advanceStudio(session, input, {
      studioId: 's1',
      meUid: 'me',
      isPageOpen: false,
      ...scene,
      studio: record,
    });
    session = step.session;
    effects.push(...step.effects);
    for (const effect of step.effects) {
      // A key that is present with the value undefined overwrites too, which is how a patch clears
      // a field.
      if (effect.type === 'patch') record = { ...record, ...effect.studio };
      if (effect.type !== 'introduce') continue;
      const { arrival } = effect;
      // Put at the front, so the answer comes before the remaining inputs. Tests can therefore
      // leave introductions out.
      queue.unshift({ type: 'introduced', arrival, user: { uid: arrival.uid, name: arrival.uid } });
    }
  }
  const lines = effects.flatMap((effect) => (effect.type === 'chat' ? [effect.event.message.body] : []));
  return { session, record, effects, lines, types: effects.map(({ type }) => type) };
}

/**
 * The decisionCount says how many decisions the device knew of when it sent the ping. If more have
 * been made since, the ping can't change the break.
 */
const ping = (fields: Partial<StudioConnectionData>, decisionCount = 0): StudioInput => ({
  type: 'reply',
  reply: reply(fields),
  decisionCount,
});
const decided = (fields: Partial<StudioConnectionData>, patch?: Partial<StudioRecord>): StudioInput => ({
  type: 'decided',
  reply: reply(fields),
  studio: patch,
});

describe('replies that arrive late or out of order', () => {
  const onBreak = { timeBreaked: BREAK.getTime(), totalBreakDuration: 0 };
  // In the first two rows one decision has been made: a ping with count 0 is older, so the break
  // stays but the 7 listeners are taken over, while count 1 ends the break. After break and resume
  // there are two decisions, so count 1 is too old again. Between pings timeAnswered decides: the
  // answer of time 1 is dropped, which leaves 7 listeners instead of 5.
  test.each<[string, StudioInput[], Partial<StudioRecord>]>([
    [
      "a ping from before the break doesn't change the break, but updates the listeners",
      [decided(onBreak), ping({ listenerCount: 7 }, 0)],
      { timeBreaked: BREAK, listenerCount: 7 },
    ],
    [
      'a ping that was sent after the break ends it',
      [decided(onBreak), ping({ totalBreakDuration: 5000 }, 1)],
      { timeBreaked: null, totalBreakDuration: 5000 },
    ],
    [
      "a ping from the break doesn't restore it after the resume",
      [decided(onBreak), decided({ totalBreakDuration: 9000 }), ping(onBreak, 1)],
      { timeBreaked: null, totalBreakDuration: 9000 },
    ],
    [
      "an older reply doesn't undo a newer one",
      [ping({ ...onBreak, listenerCount: 7, timeAnswered: 2 }), ping({ listenerCount: 5, timeAnswered: 1 })],
      { timeBreaked: BREAK, listenerCount: 7 },
    ],
    [
      'no reply reopens an ended studio',
      [decided({ isEnded: true }, { isEnded: true }), ping({}, 0), ping({}, 1)],
      { isEnded: true },
    ],
    [
      'fields that a reply leaves out are cleared',
      [ping({ goldenHourEventId: 'g1', currentQuest: { id: 'q' } }), ping({})],
      { goldenHourEventId: undefined, currentQuest: undefined, activeXpBoosts: [], endReason: 'unknown' },
    ],
  ])('%s', (_, inputs, expected) => {
    expect(play(inputs, { meUid: 'player' }).record).toMatchObject(expected);
  });
});

describe('who may send what', () => {
  // The last column lists the exact effect types in order. A break is taken from the player but
  // not from a stranger, whose report of an end or teleport merely leads to reading the studio. A
  // leave counts for its publisher, whatever uid the message names.
  test.each<[string, StudioInput, Partial<StudioRecord>, StudioEffect['type'][]]>([
    [
      'the player breaks',
      message('player', 'BREAK_STUDIO', { timeBreaked: +BREAK }),
      { timeBreaked: BREAK },
      ['chat', 'patch'],
    ],
    ['a stranger breaks', message('eve', 'BREAK_STUDIO', { timeBreaked: +BREAK }), { timeBreaked: null }, []],
    [
      'the player breaks at no time',
      message('player', 'BREAK_STUDIO', { timeBreaked: 'soon' }),
      { timeBreaked: null },
      [],
    ],
    ['a stranger sets focus', message('eve', 'FOCUS_STUDIO'), {}, []],
    ['a stranger changes the song', message('eve', 'STUDIO_SONG_CHANGED', { currentSongId: 'x' }), {}, []],
    ['a stranger gives out boosts', message('eve', 'STUDIO_XP_BOOST_USED', { xpBoost: {} }), {}, []],
    ['anybody says that the studio ended', message('eve', 'END_STUDIO'), { isEnded: false }, ['read-studio']],
    [
      'anybody teleports',
      message('eve', 'TELEPORT_STUDIO', { nextStudioId: 'trap' }),
      { nextStudioId: undefined },
      ['read-studio'],
    ],
    ['a blocked user joins', message('blocked', 'JOIN_CHANNEL'), {}, ['check-block']],
    ['a blocked user leaves', message('blocked', 'LEAVE_CHANNEL'), {}, []],
    [
      'the player blocks a listener',
      message('eve', 'LEAVE_CHANNEL', { isBlocked: true }),
      { blocklist: ['blocked', 'eve'] },
      ['listener-count', 'listener-left', 'patch'],
    ],
    ["the player leaves the studio's page", message('player', 'LEAVE_CHANNEL'), {}, []],
    [
      'a stranger names somebody else as leaving',
      message('eve', 'LEAVE_CHANNEL', { uid: 'me' }),
      { isEnded: false },
      ['listener-count', 'listener-left'],
    ],
    ['the backend sends a type unknown here', message('player', 'SOMETHING_NEW'), {}, []],
  ])('%s', (_, input, expected, types) => {
    const played = play([input]);
    expect(played.record).toMatchObject(expected);
    expect(played.types).toEqual(types);
  });

  test("the player's own break shows up in the chat, but the state stays what the device knows", () => {
    const { record, lines } = play(
      [
        message('player', 'BREAK_STUDIO', { timeBreaked: +BREAK }),
        message('player', 'BREAK_STUDIO', { timeBreaked: null }),
      ],
      { meUid: 'player' },
    );
    // Null because the player's device takes its state from replies; the message that comes back
    // adds a line to the chat and nothing more.
    expect(record.timeBreaked).toBeNull();
    expect(lines).toEqual(['Ada is taking a break', 'Ada is back!']);
  });

  test("a ping from before the player's break does not end it for listeners", () => {
    // The break message counts as a decision too, so the ping with count 0 is older and can't
    // clear the break.
    const { record } = play([message('player', 'BREAK_STUDIO', { timeBreaked: +BREAK }), ping({}, 0)]);
    expect(record.timeBreaked).toEqual(BREAK);
  });

  test('a studio without an author record belongs to the player', () => {
    const demo = {
      id: 'demo',
      authorId: 'me',
      isDemo: true,
      timeCreated: TEN,
      blocklist: [] as string[],
    } as StudioRecord;
    const { lines } = play(
      [
        message('me', 'MESSAGE_STUDIO', { body: 'hi' }),
        message('me', 'BREAK_STUDIO', { timeBreaked: +BREAK }),
        message('guest', 'JOIN_CHANNEL', {}),
      ],
      { studio: demo },
    );
    // With no author record there is no name, so the line falls back to "The player". The guest is
    // named from the record that play supplies.
    expect(lines).toEqual(['hi', 'The player is taking a break', '**guest** joined']);
  });
});

describe('every way to end a studio', () => {
  const next = { nextStudioId: 's2', nextStudioAuthorId: 'bo' };
  const document = (fields: Partial<StudioRecord> = {}): StudioInput => ({
    type: 'document',
    document: { ...studio, ...fields },
  });
  const end = message('player', 'END_STUDIO');
  const ended = document({ isEnded: true, endReason: 'user-ended' });
  const tooLong = document({ isEnded: true, endReason: 'break-too-long', isCloudEnd: true });
  const teleported = document({ isEnded: true, ...next });

  // The boolean is isPageOpen. An end message or a ping is a mere report that the document has to
  // confirm, and a document without a report doesn't end the studio. With the page open, a
  // teleport sets the next studio first and leaves isEnded false, until for example the page
  // closes; while hidden, both are set at once.
  test.each<[string, StudioInput[], boolean, Partial<StudioRecord>]>([
    ['an end confirmed by the document', [end, ended], true, { isEnded: true, endReason: 'user-ended' }],
    ['reported by a ping', [ping({ isEnded: true }), ended], true, { isEnded: true }],
    ['a break that was too long', [end, tooLong], true, { endReason: 'break-too-long', isCloudEnd: true }],
    ['a document that nobody has requested', [ended], true, { isEnded: false }],
    [
      'a teleport with the page open waits for the countdown',
      [end, teleported],
      true,
      { isEnded: false, ...next },
    ],
    ['a ping during the countdown', [end, teleported, ping({ isEnded: true })], true, { isEnded: false }],
    [
      'the page closes during the countdown',
      [end, teleported, { type: 'page-closed' }],
      true,
      { isEnded: true, ...next },
    ],
    ['a teleport while hidden', [ping({ isEnded: true }), teleported], false, { isEnded: true, ...next }],
  ])('%s', (_, inputs, isPageOpen, expected) => {
    expect(play(inputs, { isPageOpen }).record).toMatchObject(expected);
  });

  test('a declined next studio does not come back', () => {
    // The record is already ended and has no next studio, as after declining. Later reports and
    // the same document must not bring s2 back.
    const declined = { ...studio, isEnded: true, nextStudioId: undefined };
    const { record } = play([ping({ isEnded: true }), end, teleported], { studio: declined });
    expect(record).toMatchObject({ isEnded: true, nextStudioId: undefined });
  });

  test('the document is read again after 1, 2 and 4 seconds, then the report is dropped', () => {
    const unread: StudioInput = { type: 'document' };
    // The first end reads at once. The failed read and the document that is still running then
    // lead to 1000 and 2000, and the second failed read to 4000. The second end adds no read
    // because one is already pending. The last document uses up the report, so the final end
    // starts over at 0.
    const { effects, record } = play([end, unread, document(), end, unread, document(), end]);
    expect(effects).toEqual([0, 1000, 2000, 4000, 0].map((delay) => ({ type: 'read-studio', delay })));
    expect(record.isEnded).toBe(false);
  });
});

describe('listeners', () => {
  // The name sent is Mozart, but play introduces people under their uid, so a greeting with cy
  // shows that the name comes from the record and not from the message.
  const join = (uid: string, fields: object = {}) =>
    message(uid, 'JOIN_CHANNEL', { name: 'Mozart', ...fields });
  const leave = (uid: string) => message(uid, 'LEAVE_CHANNEL');
  const uids = ({ session }: ReturnType<typeof play>) =>
    session.occupants.map(({ uid, isEnded }) => (isEnded ? `(${uid})` : uid));

  test('are greeted by name and by the studio from which they come', () => {
    const { lines } = play([
      join('cy'),
      join('di', { prevPlayerUserName: 'Bo' }),
      join('me'),
      join('player'),
    ]);
    expect(lines).toEqual(['**cy** joined', "**di** joined from Bo's studio"]);
  });

  test('count once, however often they say that they come or go', () => {
    const countOf = (inputs: StudioInput[]) =>
      play(inputs).effects.reduce(
        (sum, effect) => (effect.type === 'listener-count' ? sum + effect.delta : sum),
        0,
      );
    expect(countOf([join('a'), join('a'), join('b'), join('a')])).toBe(2);
    expect(play([join('a'), join('a')]).lines).toHaveLength(1);
    // Someone whose arrival the device never saw still counts as one fewer, but only once.
    expect(countOf([leave('a'), leave('a')])).toBe(-1);
    expect(countOf([join('a'), leave('a'), leave('a'), join('a')])).toBe(1);
    const [early, late] = [join('a'), leave('a')];
    // The join was built first and so is older than the leave; arriving after it, it greets
    // nobody.
    expect(play([late, early]).lines).toEqual([]);
    const listed: StudioInput = { type: 'listeners', listeners: [{ uid: 'a' }] as never, moveCount: 0 };
    expect(countOf([listed, join('a')])).toBe(0); // the backend's count already includes them
  });

  test('move behind the others when they leave, and regain their place when they return', () => {
    // Newest first, so b moves from the middle to the end. On return it stays there and merely
    // loses its mark, instead of going to the front.
    expect(uids(play([join('a'), join('b'), join('c'), leave('b')]))).toEqual(['c', 'a', '(b)']);
    expect(uids(play([join('a'), join('b'), join('c'), leave('b'), join('b')]))).toEqual(['c', 'a', 'b']);
  });

  test('are only counted from the fortieth on, and reduced to ten at the next leave', () => {
    const crowd = Array.from({ length: 41 }, (_, index) => join(`u${index}`));
    const full = play(crowd);
    // The joins of u0 to u38 are greeted; the fortieth and forty-first, u39 and u40, only change
    // the count.
    expect(full.lines).toHaveLength(39);
    expect(full.types.filter((type) => type === 'listener-count')).toHaveLength(41);
    expect(uids(play([...crowd, leave('u40')]))).toHaveLength(10);
  });

  test("are refetched if the backend's count differs from the device's", () => {
    const listed: StudioInput = {
      type: 'listeners',
      listeners: [{ uid: 'a' }, { uid: 'me' }] as never,
      moveCount: 0,
    };
    const two = ping({ listenerCount: 2 });
    const asks = (inputs: StudioInput[]) => play(inputs).types.includes('read-listeners');
    // The list has two entries, so a count of 2 agrees and a count of 1 doesn't. A lone ping has
    // no list to be compared with, hence no request; a list that failed to load is asked for again
    // at the next ping.
    expect(asks([two, listed, two])).toBe(false);
    expect(asks([two, listed, ping({ listenerCount: 1 })])).toBe(true);
    expect(asks([ping({ listenerCount: 12 }), listed, two])).toBe(true); // the list was incomplete
    expect(asks([two, join('b'), listed, two])).toBe(true); // the list may be older than the join
    expect(asks([two])).toBe(false);
    const unread: StudioInput = { type: 'listeners', moveCount: 0 };
    expect(asks([unread, ping({ listenerCount: 40 })])).toBe(true);
  });

  test('leave by their own message only if it is newer than their arrival', () => {
    const earlier = leave('me');
    const announced: StudioInput = { type: 'announced', timetoken: String(timetoken + 1n) };
    // Takes the token just used by announced, so that the next leave gets a higher one. With the
    // earlier leave at T, the arrival is at T + 1 and the last leave at T + 2.
    timetoken += 1n;
    expect(play([earlier, announced, earlier]).effects).toEqual([]);
    expect(play([announced, leave('me')]).types).toEqual(['left-elsewhere']);
  });

  test('signal how they follow the studio', () => {
    const signal = (customMessageType: string): StudioInput => ({
      type: 'signal',
      event: { channel: '', publisher: 'a', timetoken: '', message: {}, customMessageType },
    });
    const { session, types } = play([
      join('a'),
      signal('DOCK_STUDIO'),
      signal('BACKGROUND_APP'),
      signal('OTHER'),
    ]);
    // Docking and the app's state are separate fields, so the second signal leaves the first in
    // place. OTHER is ignored, so three signals give two attention effects.
    expect(session.occupants[0]).toMatchObject({ listeningState: 'docked', appState: 'background' });
    expect(types.filter((type) => type === 'attention')).toHaveLength(2);
  });
});
