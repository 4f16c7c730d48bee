import { useMutation, useQueryClient } from '@tanstack/react-query';
import { dbUpdate } from '@/base/dbUpdate';
import { deleteFromPaginatedCache, updatePaginatedCachedData } from '@/data/cache/cacheUpdates';
import { flattenPages } from '@/data/cache/flattenPages';
import type { FirestorePages } from '@/data/cache/useFirestoreInfiniteQuery';
import { getPlaylistKey } from '@/data/studios/studioPlaylist';
import type { SongMinRecord } from '@/data/works/contract/SongRecord';
import { getPlaylistEntryPath } from '@/features/studio/engine/playlistWrites';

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
