import { listenedStudioConverter, playedStudioConverter } from '@/data/progress/contract/practiceLog';
import { feedbackConverter } from '@/data/studios/contract/FeedbackRecord';
import { listenerConverter, listenerMinConverter } from '@/data/studios/contract/StudioListener';
import { studioConverter, studioFromFirestore } from '@/data/studios/contract/StudioRecord';
import { makeDemoStudio } from '@/data/studios/makeDemoStudio';
import { userDefault } from '@/data/users/contract/MeRecord';
import { songConverter, toSongDocument } from '@/data/works/contract/SongRecord';

const timeCreated = new Date('2024-03-05T17:00:00Z');

test('a studio is read with whole XP and minutes, the only room colour, and an avatar with its instrument', () => {
  const stored = {
    timeCreated,
    authorId: 'ana',
    tag: 'cello',
    xpCount: 12.34,
    bonusXpCount: 0.05,
    totalMinutes: '45',
    vectorRoom: ['v1', 'room_03', 'sunset', 4],
    vectorAvatar: [],
    goldenHourEventId: null,
    nextStudioId: 's2',
  };
  const studio = studioFromFirestore(stored, 's1');
  expect(studio).toMatchObject({
    id: 's1',
    xpCount: 123,
    bonusXpCount: 0,
    bonusXpCountFromBoosts: 0,
    totalMinutes: 45,
    vectorRoom: ['v1', 'room_03', 'aurora', '4'],
    timeBreaked: null,
    endReason: 'unknown',
    nextStudioId: 's2',
  });
  expect(studio.vectorAvatar[1]).toBe('cello');
  expect(studio.goldenHourEventId).toBeUndefined();
  expect(studioFromFirestore({ timeCreated, tag: 'mic' }, 's1').vectorAvatar[1]).toBe('music');
  expect(studioConverter(stored, 's1')).toMatchObject({
    author: { uid: 'ana' },
    listenerCount: 0,
    avatarConfiguration: { body: 'body_01' },
  });
});

test('reading a missing studio throws, and the demo needs no document', () => {
  expect(() => studioFromFirestore(undefined, 's1')).toThrow('No studio found');
  expect(() => studioFromFirestore({}, 's1')).toThrow('timeCreated');
  const me = { ...userDefault, uid: 'ana', studioMedia: [] };
  expect(makeDemoStudio(me)).toMatchObject({
    id: 'demo',
    authorId: 'ana',
    author: me,
    tag: 'music',
    isDemo: true,
  });
});

test('missing fields of listeners, feedback and works get defaults', () => {
  expect(listenerMinConverter({ tag: 'viola' }, 'ben')).toMatchObject({
    uid: 'ben',
    tag: 'viola',
    isEnded: false,
    listeningState: 'unknown',
    appState: 'unknown',
  });
  expect(listenerConverter({ commentCount: 3 }, 'ben')).toMatchObject({ commentCount: 3, reactionCount: 0 });

  expect(feedbackConverter({}, 'f1')).toMatchObject({ body: '', uid: '' });
  expect(feedbackConverter({ body: 'what a shit tempo' }, 'f1').body).toMatch(/^what a [^a-z]+ tempo$/);

  expect(songConverter({ name: 'Syrinx', totalMinutes: 12.9 }, 'w1')).toMatchObject({
    songType: 0,
    totalMinutes: 12,
  });
  expect(toSongDocument({ name: 'Syrinx' })).toEqual({
    name: 'Syrinx',
    composer: '',
    songType: 0,
    source: 'virel',
    authorId: 'virel',
    imageUrl: '',
  });
});

test('the logs convert their XP once, and a visited studio without a time is left out', () => {
  expect(playedStudioConverter({ xpCount: 4.2, timeZone: 'US/Pacific' }, 'p1', 'ana')).toMatchObject({
    xpCount: 42,
    authorId: 'ana',
    goalCount: -1,
    timeZone: 'America/Los_Angeles',
    tag: 'music',
  });
  expect(listenedStudioConverter({ timeCreated, xpCount: 1.5 }, 'l1')).toMatchObject({ listenXpCount: 15 });
  expect(listenedStudioConverter({ xpCount: 1.5 }, 'l1')).toBeUndefined();
});
