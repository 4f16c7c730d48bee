/*
 * Removes a song from the cached playlist first and then writes the removal to the database. Both
 * steps take the same studio and song ids.
 */
import { useMutation, useQueryClient } from '@tanstack/react-query';
import { dbUpdate } from '@/app/base/dbUpdate';
import { deleteFromPaginatedCache } from '@/data/cache/cacheUpdates';
import { getPlaylistKey } from '@/data/studios/studioKeys';
import type { SongMinRecord } from '@/data/works/contract/SongRecord';
import { getPlaylistEntryPath } from '../playlistWrites';

/** Takes a song out of a studio's playlist, on the screen at once. */
export function useRemoveSongMutation() {
  const queryClient = useQueryClient();
  return useMutation({
    // React Query runs this before mutationFn, which is why the song disappears without waiting
    // for the write. The exact key leaves other cached lists alone.
    onMutate: ({ studioId, songId }) =>
      deleteFromPaginatedCache<SongMinRecord>(
        queryClient,
        { queryKey: getPlaylistKey(studioId), exact: true },
        ({ id }) => id === songId,
      ),
    // The playlist entry is not deleted but updated, with the index -1 and a mark that it is
    // removed.
    mutationFn: ({ studioId, songId }: { studioId: string; songId: string }) =>
      dbUpdate(getPlaylistEntryPath(studioId, songId), { songIndex: -1, isRemoved: true }),
  });
}
