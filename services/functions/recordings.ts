/*
 * Serves a user's recorded clips: listing, grouping by song, creating, editing and deleting them.
 * Every path is built from the caller's uid, so a handler never needs a separate ownership check
 * on a clip. A new clip is stored with an uploadKey, and the lists skip it for as long as that key
 * is present. Edit and delete go through getOwnPath first, which throws before anything is
 * written.
 */
import { canUseWork } from '@/data/works/contract/privateWorks';
import type { SongWithRecordings } from '@/data/works/contract/Recording';
import { onlyUnique } from '@/format/values';
import { ServiceError } from '@/platform/ServiceError';
import { makeToken } from '../auth/secrets';
import { getUploadPath } from '../files/takeClip';
import type { StoredRecording, StoredSong, StoredStudio } from '../records';
import type { Services } from '../Services';
import type { FunctionHandlers } from './FunctionRegistry';
import { toPage } from './page';

/**
 * Editing throws this both for a work that is missing and for one the caller may not use, so the
 * answer doesn't tell the two apart.
 */
const noSuchWork = () => new ServiceError('not-found', 'This work doesn’t exist.');

/** Clips are private: these functions only reach the caller's own. */
export function recordingFunctions({ store, clock }: Services): FunctionHandlers {
  const listOwn = (uid: string) =>
    store
      .all<StoredRecording>(`users/${uid}/user_recordings`)
      .filter(({ data: { uploadKey } }) => uploadKey === undefined);

  // Someone else's recordingId is looked up under the caller's own uid, so it ends as not-found
  // like a deleted one.
  const getOwnPath = (uid: string, recordingId: string): string => {
    const path = `users/${uid}/user_recordings/${recordingId}`;
    if (!store.get(path)) throw new ServiceError('not-found', 'This clip doesn’t exist any more.');
    return path;
  };

  return {
    'http-getRecordings': ({ studioId, songId, passage, isFavorite, cursor }, uid) => {
      // An undefined songId means no filter, while an empty one selects the clips without a song,
      // because a missing data.songId counts as ''. The passages below come from this wider list,
      // so choosing a passage or favourites doesn't shrink the choice of passages.
      const inPlace = listOwn(uid).filter(
        ({ data }) =>
          (songId === undefined || (data.songId ?? '') === songId) &&
          (studioId === undefined || data.studioId === studioId),
      );
      const { page, nextCursor } = toPage(
        inPlace.filter(
          ({ data }) => (!passage || data.passage === passage) && (!isFavorite || data.isFavorite === true),
        ),
        ({ id, data }) => [data.timeCreated.getTime(), id],
        cursor,
      );
      return {
        recordings: page.map(({ id, data }) => ({ ...data, recordingId: id })),
        passages: inPlace
          .flatMap(({ data }) => data.passage || [])
          .filter(onlyUnique)
          .sort(),
        nextCursor,
      };
    },

    'http-getSongsWithRecordings': ({ cursor, excludeRecordingsWithoutSong }, uid) => {
      const songs = new Map<string, { count: number; latest: number }>();
      for (const { data } of listOwn(uid)) {
        const { songId = '', timeCreated } = data;
        // The first clip of a song starts from zero. Clips made at 100 and then 300 leave { count:
        // 2, latest: 300 }, in whatever order they are read.
        const { count = 0, latest = 0 } = songs.get(songId) ?? {};
        songs.set(songId, { count: count + 1, latest: Math.max(latest, timeCreated.getTime()) });
      }
      // The empty key holds the clips without a song. It goes before paging so that it takes no
      // place on a page.
      if (excludeRecordingsWithoutSong) songs.delete('');
      const { page, nextCursor } = toPage([...songs], ([id, { latest }]) => [latest, id], cursor);
      return {
        songs: page.map(([id, { count }]): SongWithRecordings => {
          // An empty id would leave the path without a document name, hence 'none'.
          const song = store.get<StoredSong>(`songs/${id || 'none'}`);
          if (!song) return { recordingCount: count, ...(id && { id }) };
          const { name, composer, songType, imageUrl, source } = song;
          return { id, name, composer, songType, avatarUrl: imageUrl, source, recordingCount: count };
        }),
        nextCursor,
      };
    },

    /** The clip is listed once its audio has been uploaded. */
    'http-postCreateRecording': ({ studioId, instrument, tags, songId }, uid) => {
      // A studio that doesn't exist has no authorId and is refused here too.
      if (store.get<StoredStudio>(`studios/${studioId}`)?.authorId !== uid) {
        throw new ServiceError('permission-denied', 'You can only record clips in your own studio.');
      }
      const known = store.get<StoredSong>(`songs/${songId || 'none'}`);
      // Only a work found under songs is tested for access. Any other id is looked up among the
      // studio's own songs, and if that fails too the clip keeps an empty songName.
      if (known && !canUseWork(uid, known)) throw noSuchWork();
      const song = known ?? store.get<StoredSong>(`studios/${studioId}/studio_songs/${songId || 'none'}`);
      const uploadKey = makeToken();
      const recording = { studioId, instrument, tags, songId, songName: song?.name ?? '', passage: '' };
      const id = store.add(`users/${uid}/user_recordings`, {
        ...recording,
        uploadKey,
        timeCreated: clock.date(),
      });
      return { ...recording, id, uploadUrl: getUploadPath(uid, id, uploadKey) };
    },

    'http-postEditRecording': ({ recordingId, passage, note, songId, isFavorite }, uid) => {
      const path = getOwnPath(uid, recordingId);
      const song = songId ? store.get<StoredSong>(`songs/${songId}`) : undefined;
      if (songId && !(song && canUseWork(uid, song))) throw noSuchWork();
      // Undefined fields are left out and so keep their stored value, while an empty songId
      // detaches the song and clears its name. Passages are trimmed and lowercased so that '
      // Intro' and 'intro' become one entry in the list of passages.
      const change = {
        ...(passage !== undefined && { passage: passage.trim().toLowerCase() }),
        ...(note !== undefined && { note }),
        ...(isFavorite !== undefined && { isFavorite }),
        ...(songId !== undefined && { songId, songName: song?.name ?? '' }),
      };
      store.update(path, change);
      return change;
    },

    'http-postDeleteRecording': ({ recordingId }, uid) => {
      store.delete(getOwnPath(uid, recordingId));
      return {};
    },
  };
}
