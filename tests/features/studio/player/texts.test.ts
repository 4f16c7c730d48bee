import type { SongMinRecord } from '@/data/works/contract/SongRecord';
import { makeChatLogItem } from '@/features/studio/engine/public/chatLog';
import type { StudioEvent } from '@/features/studio/engine/public/StudioEvent';
import { isShownInChat, withoutRepeats } from '@/features/studio/player/chat/isShownInChat';
import { getNowPlayingSong, getSongText } from '@/features/studio/player/nowPlayingSong';

const event = (type: string, timetoken = '1', publisher?: string): StudioEvent => ({
  timetoken,
  publisher,
  customMessageType: type,
  message: { type },
});

test('the chat shows messages and the lines of its own studio, each one once', () => {
  const line = makeChatLogItem({ body: 'Ada joined', isPrivate: false, emojiOptions: [], studioId: 'now' });
  expect(isShownInChat(event('MESSAGE_STUDIO'), 'now', [])).toBe(true);
  expect(isShownInChat(event('STUDIO_FOCUS_CHANGED'), 'now', [])).toBe(false);
  expect(isShownInChat(line, 'now', [])).toBe(true);
  expect(isShownInChat(line, 'next', [])).toBe(false);
  expect(isShownInChat(event('MESSAGE_STUDIO', '1', 'eve'), 'now', ['eve'])).toBe(false);

  const newest = event('MESSAGE_STUDIO', '2', 'ada');
  const other = event('MESSAGE_STUDIO', '1', 'ben');
  expect(withoutRepeats([newest, event('MESSAGE_STUDIO', '2'), other])).toEqual([newest, other]);
});

const song = (fields: Partial<SongMinRecord>) => ({ id: 'a', songType: 0, ...fields }) as SongMinRecord;

test.each<[SongMinRecord | undefined, string]>([
  [undefined, 'Just jamming'],
  [song({ name: 'Long tones', composer: 'Breath and bow', songType: 1 }), 'Long tones'],
  [song({ name: 'Lágrima', composer: 'Francisco Tárrega' }), 'Lágrima by Francisco Tárrega'],
  [song({ name: 'Greensleeves', composer: '' }), 'Greensleeves'],
])('%p is announced as %s', (playing, text) => {
  expect(getSongText(playing)).toBe(text);
});

test('an empty song id means none, and older studios use their song index', () => {
  const playlist = [song({ id: 'a' }), song({ id: 'b' })];
  expect(getNowPlayingSong({ currentSongId: 'b', songIndex: 0 }, playlist)?.id).toBe('b');
  expect(getNowPlayingSong({ currentSongId: '', songIndex: 0 }, playlist)).toBeUndefined();
  expect(getNowPlayingSong({ songIndex: 1 }, playlist)?.id).toBe('b');
  expect(getNowPlayingSong({}, playlist)).toBeUndefined();
});

test('until the playlist has loaded, nobody is told that the player is just jamming', () => {
  expect(getSongText(getNowPlayingSong({ currentSongId: 'b' }, undefined))).toBe('');
  expect(getSongText(getNowPlayingSong({ currentSongId: '' }, undefined))).toBe('Just jamming');
});
