import { useMutation, useQueryClient } from '@tanstack/react-query';
import { DB_STUDIOS } from '@/base/collections';
import { dbUpdate } from '@/base/dbUpdate';
import { deleteFromPaginatedCache, updatePaginatedCachedData } from '@/data/cache/cacheUpdates';
import { flattenPages } from '@/data/cache/flattenPages';
import type { FirestorePages } from '@/data/cache/useFirestoreInfiniteQuery';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { getPlaylistKey } from '@/data/studios/studioPlaylist';
import { updateStudioInCache } from '@/data/studios/studioRecord';
import type { SongMinRecord } from '@/data/works/contract/SongRecord';
import { getPlaylistEntryPath } from '@/features/studio/engine/playlistWrites';
import { documentPath } from '@/platform/database/documentPath';

/** Sets the song that the player is playing. An empty id means none. */
export function useUpdateCurrentSongMutation() {
  const queryClient = useQueryClient();
  return useMutation({
    mutationFn: ({ studio, currentSongId }: { studio: Pick<StudioRecord, 'id'>; currentSongId: string }) =>
      dbUpdate(documentPath(DB_STUDIOS, studio.id), { currentSongId }, () =>
        updateStudioInCache({ queryClient, studioId: studio.id, studio: { currentSongId } }),
      ),
  });
}

/** Optimistic update: removes the song from the playlist at once, and puts it back if that fails. */
export function useRemoveSongMutation() {
  const queryClient = useQueryClient();
  const playlist = (studioId: string) => ({ queryKey: getPlaylistKey(studioId), exact: true });
  return useMutation({
    onMutate: ({ studioId, songId }) => {
      const { queryKey } = playlist(studioId);
      const songs = flattenPages(queryClient.getQueryData<FirestorePages<SongMinRecord>>(queryKey));
      const isRemoved = ({ id }: SongMinRecord) => id === songId;
      deleteFromPaginatedCache<SongMinRecord>(queryClient, playlist(studioId), isRemoved);
      return { place: songs.findIndex(isRemoved), song: songs.find(isRemoved) };
    },
    mutationFn: ({ studioId, songId }: { studioId: string; songId: string }) =>
      dbUpdate(getPlaylistEntryPath(studioId, songId), { songIndex: -1, isRemoved: true }),
    onSuccess: (outcome, { studioId }, { place, song }) => {
      if (outcome !== 'failed' || !song) return;
      // A playlist has only one page.
      updatePaginatedCachedData<SongMinRecord>(queryClient, playlist(studioId), (songs) => [
        ...songs.slice(0, place),
        song,
        ...songs.slice(place),
      ]);
    },
  });
}
