import type { ServerFunctionName, ServerRequest } from '@/data/contract/ServerFunctions';
import { NOTIF_TYPE } from '@/data/news/contract/notifications';
import type { Vote } from '@/data/works/contract/WorkPostItem';
import { Clock } from '../../../services/Clock';
import { DocumentStore } from '../../../services/database/DocumentStore';
import { FunctionRegistry } from '../../../services/functions/FunctionRegistry';
import { recordingFunctions } from '../../../services/functions/recordings';
import { workPostFunctions } from '../../../services/functions/workPosts';
import { workFunctions } from '../../../services/functions/works';
import type { Services } from '../../../services/Services';

const person = (name: string) => ({ name, isDeleted: false });

function start(documents: Record<string, object> = {}) {
  const clock = new Clock();
  const store = new DocumentStore(clock);
  store.load({
    'users/ana': person('Ana'),
    'users/ben': person('Ben'),
    'songs/gavotte': { name: 'Gavotte', composer: 'Bach', songType: 0, imageUrl: '', source: 'virel' },
    'songs/minuet': { name: 'Minuet' },
    ...documents,
  } as Parameters<typeof store.load>[0]);
  const functions = new FunctionRegistry(store, clock);
  const services = { store, clock, pushes: { send: jest.fn() } } as unknown as Services;
  for (const family of [workFunctions, workPostFunctions, recordingFunctions]) {
    functions.register(family(services));
  }
  const call = <Name extends ServerFunctionName>(uid: string, name: Name, request: ServerRequest<Name>) =>
    functions.call(name, request, uid) as Promise<never>;
  const notices = (uid: string) =>
    store.all(`users/${uid}/notifications`).map(({ data }) => [data.notificationType, data.itemId]);
  return { store, call, notices };
}

const text = {
  songId: 'gavotte',
  parentPostId: '',
  questionId: '',
  body: 'Slowly',
  mediaUrls: [],
  relatedWorks: [],
  tags: [],
  instrument: 'violin',
};

test('answers and comments are counted, and notify the author to whom they reply, but never the one who writes', async () => {
  const { store, call, notices } = start();
  const questionId: string = await call('ana', 'http-postAddSongQuestion', {
    songId: 'gavotte',
    body: 'How fast?',
  });
  const { postId } = await call<'http-postAddSongPost'>('ben', 'http-postAddSongPost', {
    ...text,
    questionId,
  });
  await call('ana', 'http-postAddSongPost', { ...text, parentPostId: postId });
  await call('ben', 'http-postAddSongPost', { ...text, parentPostId: postId });
  expect(notices('ana')).toEqual([[NOTIF_TYPE.songAnswer.id, 'gavotte']]);
  expect(notices('ben')).toEqual([[NOTIF_TYPE.songComment.id, 'gavotte']]);

  const read = async (filter: object) => {
    const { posts } = await call<'http-getSongPosts'>('ana', 'http-getSongPosts', {
      songId: 'gavotte',
      ...filter,
    });
    return posts as { postId: string; commentCount: number }[];
  };
  // Comments are listed only under their post, and an empty id returns nothing.
  expect(await read({})).toMatchObject([
    {
      postId,
      isAnswer: true,
      commentCount: 2,
      name: 'Ben',
      question: { body: 'How fast?' },
    },
  ]);
  expect(await call('ana', 'http-getSongQuestions', { songId: 'gavotte' })).toMatchObject({
    questions: [{ questionId }],
  });
  expect(await read({ parentPostId: postId })).toHaveLength(2);
  expect(await read({ questionId })).toHaveLength(1);
  expect([await read({ parentPostId: '' }), await read({ questionId: '' })]).toEqual([[], []]);

  // Under another work, nobody would find the comment that is counted here.
  const elsewhere = { ...text, songId: 'minuet', parentPostId: postId };
  await expect(call('ana', 'http-postAddSongPost', elsewhere)).rejects.toMatchObject({ code: 'not-found' });

  await expect(call('ana', 'http-postDeleteSongPost', { postId })).rejects.toMatchObject({
    code: 'permission-denied',
  });
  await call('ben', 'http-postDeleteSongPost', { postId });
  expect(store.all('songs/gavotte/song_posts')).toEqual([]);
  expect(store.get(`songs/gavotte/song_questions/${questionId}`)?.answerCount).toBe(0);
});

test('a vote replaces the previous one, and users see their own', async () => {
  const { call } = start();
  const { postId } = await call<'http-postAddSongPost'>('ana', 'http-postAddSongPost', text);
  const votes: [voter: string, vote: Vote, up: number, down: number][] = [
    ['ana', 1, 1, 0],
    ['ana', 1, 1, 0],
    ['ben', -1, 1, 1],
    ['ana', -1, 0, 2],
    ['ben', 0, 0, 1],
  ];
  for (const [voter, vote, upvoteCount, downvoteCount] of votes) {
    await call(voter, 'http-postVoteSongPost', { postId, vote });
    const { posts } = await call<'http-getSongPosts'>(voter, 'http-getSongPosts', { songId: 'gavotte' });
    expect(posts).toMatchObject([
      { upvoteCount, downvoteCount, isUpvoted: vote === 1, isDownvoted: vote === -1 },
    ]);
  }
});

test('long lists are paged, latest first, even if entries are deleted meanwhile', async () => {
  const posts = Array.from({ length: 45 }, (_, index) => [
    `songs/gavotte/song_posts/post-${index}`,
    { ...text, authorId: 'ana', timeCreated: new Date(2026, 0, 1, 0, index) },
  ]);
  const { store, call } = start(Object.fromEntries(posts));
  const seen: string[] = [];
  let cursor: unknown;
  do {
    const page: { posts: { postId: string }[]; nextCursor?: unknown } = await call(
      'ben',
      'http-getSongPosts',
      { songId: 'gavotte', cursor },
    );
    seen.push(...page.posts.map(({ postId }) => postId));
    store.delete(`songs/gavotte/song_posts/${seen.at(-1)}`);
    cursor = page.nextCursor;
  } while (cursor);
  expect(seen).toEqual(Array.from({ length: 45 }, (_, index) => `post-${44 - index}`));
});

test('adding a work keeps its figures in the library, creates new works, and never changes existing ones', async () => {
  const { store, call } = start({
    'users/ana/user_songs/gavotte': { name: 'Gavotte', playCount: 7, totalMinutes: 90, isRemoved: false },
    'catalogue/waltz': { name: 'Waltz', artist: 'Trio', imageUrl: '' },
  });
  const add = (songData: object): Promise<{ song: { id: string } }> =>
    call('ana', 'http-postUserSong', { songData });
  const entry = (id: string) => store.get(`users/ana/user_songs/${id}`);

  await add({ id: 'gavotte', name: 'Mine now', source: 'user/ana' });
  expect(store.get('songs/gavotte')).toMatchObject({ name: 'Gavotte', source: 'virel' });
  expect(entry('gavotte')).toMatchObject({ name: 'Gavotte', playCount: 7, totalMinutes: 90 });
  store.update('users/ana/user_songs/gavotte', { playCount: -1, isRemoved: true });
  await add({ id: 'gavotte' });
  expect(entry('gavotte')).toMatchObject({ playCount: 0, totalMinutes: 0, isRemoved: false });

  await add({ id: 'SP-waltz', name: 'Whatever I like', source: 'spotify' });
  expect(store.get('songs/SP-waltz')).toMatchObject({ name: 'Waltz', composer: 'Trio', source: 'spotify' });
  await expect(add({ id: 'SP-nothing', name: 'Nothing' })).rejects.toMatchObject({ code: 'not-found' });
  const { song } = await add({ name: 'Lullaby', composer: 'Ana', songType: 0, source: 'virel' });
  expect(store.get(`songs/${song.id}`)).toMatchObject({ name: 'Lullaby', source: 'user/ana' });
  await expect(call('ben', 'http-postUserSong', { songData: song })).rejects.toMatchObject({
    code: 'permission-denied',
  });
});

test('clips can be filtered by work, passage and mark, and changed only by their owner', async () => {
  const clip = (songId: string, passage: string, minute: number) => ({
    songId,
    passage,
    studioId: 'one',
    timeCreated: new Date(2026, 0, 1, 0, minute),
  });
  const { call } = start({
    'users/ana/user_recordings/a': clip('gavotte', 'coda', 1),
    'users/ana/user_recordings/b': clip('', '', 2),
    'users/ana/user_recordings/c': clip('gavotte', '', 3),
    'studios/one': { authorId: 'ana' },
    'songs/lullaby': { name: 'Lullaby', source: 'user/ben' },
  });
  const list = async (filter: object) => {
    const { recordings, passages } = await call<'http-getRecordings'>('ana', 'http-getRecordings', filter);
    return [
      (recordings as { recordingId: string }[]).map(({ recordingId }) => recordingId).join(''),
      passages,
    ];
  };
  expect(await list({})).toEqual(['cba', ['coda']]);
  expect(await list({ songId: '' })).toEqual(['b', []]);
  expect(await list({ songId: 'gavotte', passage: 'coda' })).toEqual(['a', ['coda']]);

  await call('ana', 'http-postEditRecording', { recordingId: 'b', songId: 'gavotte', passage: ' Bridge ' });
  await call('ana', 'http-postEditRecording', { recordingId: 'c', isFavorite: true });
  expect(await list({ songId: 'gavotte', isFavorite: true })).toEqual(['c', ['bridge', 'coda']]);
  const { songs } = await call<'http-getSongsWithRecordings'>('ana', 'http-getSongsWithRecordings', {
    excludeRecordingsWithoutSong: false,
  });
  expect(songs).toMatchObject([{ id: 'gavotte', name: 'Gavotte', recordingCount: 3 }]);

  const created = { studioId: 'one', instrument: 'violin', tags: [], songId: 'lullaby', isPrivate: true };
  for (const refused of [
    call('ben', 'http-postDeleteRecording', { recordingId: 'a' }),
    // Ben has made this work for himself.
    call('ana', 'http-postEditRecording', { recordingId: 'a', songId: 'lullaby' }),
    call('ana', 'http-postCreateRecording', created),
  ]) {
    await expect(refused).rejects.toMatchObject({ code: 'not-found' });
  }
  await call('ana', 'http-postDeleteRecording', { recordingId: 'a' });
  expect(await list({})).toEqual(['cb', ['bridge']]);
});
