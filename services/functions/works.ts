import type { SentRecording } from '@/data/works/contract/Recording';
import { WorkType } from '@/data/works/contract/WorkType';
import { ServiceError } from '@/platform/ServiceError';
import { makeId } from '../database/DocumentStore';
import type { StoredSong } from '../records';
import type { Services } from '../Services';
import type { FunctionHandlers } from './FunctionRegistry';

export function workFunctions({ store, clock }: Services): FunctionHandlers {
  return {
    'http-getRecordings': ({ studioId, songId }, uid) => ({
      recordings: store
        .all<SentRecording>(`users/${uid}/user_recordings`)
        .map(({ id, data }) => ({ ...data, recordingId: id }))
        .filter(
          (clip) => clip.studioId === (studioId ?? clip.studioId) && clip.songId === (songId ?? clip.songId),
        ),
    }),

    /** Puts a work into the caller's list: one of the catalogue, of the music service, or the caller's own. */
    'http-postUserSong': ({ songData }, uid) => {
      const { id = makeId(), source = songData.id ? 'virel' : `user/${uid}` } = songData;
      const known = store.get<StoredSong>(`songs/${id}`);
      const name = (known?.name ?? songData.name ?? '').trim();
      if (!name) throw new ServiceError('invalid-argument', 'A work needs a name.');
      const song = {
        name,
        composer: known?.composer ?? songData.composer ?? '',
        songType: known?.songType ?? songData.songType ?? WorkType.Music,
        imageUrl: known?.imageUrl ?? songData.imageUrl ?? '',
        source: known?.source ?? source,
      };
      const path = `users/${uid}/user_songs/${id}`;
      const { playCount = 0 } = store.get<StoredSong>(path) ?? {};
      store.set(
        path,
        // A removed work counts from the start again.
        { ...song, playCount: Math.max(0, playCount), isRemoved: false, timeUpdated: clock.date() },
        { merge: true },
      );
      return { song: { ...song, id } };
    },
  };
}
