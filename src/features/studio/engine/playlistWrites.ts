import type { QueryClient } from '@tanstack/react-query';
import { DB_STUDIOS } from '@/base/collections';
import { dbUpdate } from '@/base/dbUpdate';
import { services } from '@/base/services';
import { insertIntoPaginatedCache, setPaginatedCache } from '@/data/cache/cacheUpdates';
import { flattenPages } from '@/data/cache/flattenPages';
import type { FirestorePages } from '@/data/cache/useFirestoreInfiniteQuery';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { getPlaylistKey } from '@/data/studios/studioPlaylist';
import { type SongMinRecord, toSongDocument } from '@/data/works/contract/SongRecord';
import { documentPath } from '@/platform/database/documentPath';

export const getPlaylistEntryPath = (studioId: string, songId: string): string =>
  documentPath(DB_STUDIOS, studioId, 'studio_songs', songId);

/** Restores a song that was removed from the playlist earlier. `timeCreated` keeps the songs in order. */
async function writeSong(studioId: string, song: SongMinRecord, timeCreated: Date): Promise<void> {
  const path = getPlaylistEntryPath(studioId, song.id);
  const outcome = await dbUpdate(path, { isRemoved: false });
  if (outcome === 'failed') throw new Error('Unable to save the playlist');
  if (outcome === 'missing') {
    const entry = { ...toSongDocument(song), isRemoved: false, timeCreated };
    await services().database.set(path, entry, { merge: true });
  }
}

const without = (songs: readonly SongMinRecord[], others: readonly SongMinRecord[]) =>
  songs.filter((song) => !others.some(({ id }) => id === song.id));

/** Adds the songs to the studio's playlist. The demo's playlist exists only in the cache. */
export async function writePlaylist(
  queryClient: QueryClient,
  { id: studioId, isDemo }: Pick<StudioRecord, 'id' | 'isDemo'>,
  songs: readonly SongMinRecord[],
): Promise<void> {
  const queryKey = getPlaylistKey(studioId);
  const getHeld = () => queryClient.getQueryData<FirestorePages<SongMinRecord>>(queryKey);
  const before = getHeld();
  const now = Date.now();
  // A new studio's page shows its songs while they are being stored.
  if (!before) queryClient.setQueryData(queryKey, { pages: [{ data: [...songs] }], pageParams: [undefined] });
  if (!isDemo) {
    const storing = songs.map((song, index) => writeSong(studioId, song, new Date(now + index)));
    await Promise.all(storing).catch((error) => {
      if (!before) void queryClient.invalidateQueries({ queryKey, exact: true });
      throw error;
    });
  }
  if (before) {
    for (const song of without(without(songs, flattenPages(before)), flattenPages(getHeld()))) {
      insertIntoPaginatedCache(queryClient, { queryKey, exact: true }, song, 'end');
    }
    return;
  }
  // The studio's page may already be loading the playlist, with only some of the songs stored.
  await queryClient.cancelQueries({ queryKey, exact: true });
  setPaginatedCache(queryClient, queryKey, [...songs, ...without(flattenPages(getHeld()), songs)]);
}
