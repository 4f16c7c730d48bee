import { canUseWork } from '@/data/works/contract/privateWorks';
import { WorkType } from '@/data/works/contract/WorkType';
import { ServiceError } from '@/platform/ServiceError';
import { getRelation, isMember } from '../access/relations';
import { makeId } from '../database/DocumentStore';
import type { StoredSong, StoredTrack, StoredUser } from '../records';
import type { Services } from '../Services';
import type { FunctionHandlers } from './FunctionRegistry';
import { toPage } from './page';

/** Ids of recordings from the music service begin like this. */
const TRACK = /^SP-/;

export function workFunctions(services: Services): FunctionHandlers {
  const { store, clock } = services;

  /** Everybody will see this work, so its data comes from the music service itself. */
  const readTrack = (id: string) => {
    const track = store.get<StoredTrack>(`catalogue/${id.replace(TRACK, '')}`);
    if (!track) throw new ServiceError('not-found', 'The music service has no such track.');
    const { name, artist, imageUrl } = track;
    return { name, composer: artist, songType: WorkType.Music, imageUrl, source: 'spotify' };
  };

  const readOwn = (songData: Partial<StoredSong>, uid: string) => {
    const { name = '', composer = '', songType = WorkType.Music, imageUrl = '' } = songData;
    if (!name.trim()) throw new ServiceError('invalid-argument', 'A work needs a name.');
    return { name: name.trim(), composer, songType, imageUrl, source: `user/${uid}` };
  };

  /** Creates a work that isn't in the catalogue yet: one from the music service, or the caller's own. */
  const create = (songData: Partial<StoredSong & { id: string }>, uid: string) => {
    const { id = '' } = songData;
    const isTrack = TRACK.test(id);
    const songId = isTrack ? id : makeId();
    const song = isTrack ? readTrack(id) : readOwn(songData, uid);
    const figures = { playCount: 0, playerCount: 0, totalMinutes: 0, playerAvatars: [], isActivated: false };
    store.set(`songs/${songId}`, { ...song, ...figures, facts: [] });
    return { id: songId, ...song };
  };

  return {
    'http-getSongPlayers': ({ songId, orderBy, cursor }, uid) => {
      const players = store
        .all<{ totalMinutes: number; timeUpdated: Date }>(`songs/${songId}/song_players`)
        .filter(({ id }) => isMember(store, id));
      const { page, nextCursor } = toPage(players, ({ id, data }) => [Number(data[orderBy]), id], cursor);
      return {
        players: page.map(({ id, data }) => {
          const { name, username, avatarUrl, isTeacher, isFellow } =
            store.get<StoredUser>(`users/${id}`) ?? {};
          const { totalMinutes, timeUpdated } = data;
          return {
            id,
            name,
            username,
            avatarUrl,
            isTeacher,
            isFellow,
            totalMinutes,
            timeUpdated,
            ...getRelation(store, uid, id),
          };
        }),
        nextCursor,
      };
    },

    /** Adds a work to the caller's list. An existing work isn't changed by the data that the caller sends. */
    'http-postUserSong': ({ songData }, uid) => {
      const known = songData.id ? store.get<StoredSong>(`songs/${songData.id}`) : undefined;
      if (known && !canUseWork(uid, known)) {
        throw new ServiceError('permission-denied', 'Only who made this work can use it.');
      }
      const {
        id,
        name,
        composer = '',
        songType = WorkType.Music,
        imageUrl = '',
        source = 'virel',
      } = known && songData.id ? { ...known, id: songData.id } : create(songData, uid);
      const song = { name, composer, songType, imageUrl, source };
      const path = `users/${uid}/user_songs/${id}`;
      const { playCount = 0 } = store.get<StoredSong>(path) ?? {};
      const isBack = playCount < 0;
      store.set(
        path,
        {
          ...song,
          playCount: Math.max(0, playCount),
          ...(isBack && { totalMinutes: 0 }),
          isRemoved: false,
          timeUpdated: clock.date(),
        },
        { merge: true },
      );
      return { song: { ...song, id } };
    },
  };
}
