import { useQueryClient } from '@tanstack/react-query';
import { deleteFromPaginatedCache } from '@/data/cache/cacheUpdates';
import { flattenPages } from '@/data/cache/flattenPages';
import type { FirestorePages } from '@/data/cache/useFirestoreInfiniteQuery';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { getPlaylistKey } from '@/data/studios/studioPlaylist';
import { updateStudioInBasicCache } from '@/data/studios/studioRecord';
import type { SongMinRecord } from '@/data/works/contract/SongRecord';
import {
  useRemoveSongMutation,
  useUpdateCurrentSongMutation,
} from '@/features/studio/engine/public/playlistMutations';
import { useStudioUpdate } from '@/features/studio/engine/public/studioHooks';
import { useToasts } from '@/ui/notices/useToasts';

/** The player's changes to the playlist. Those to the demo's playlist stay in the cache. */
export function usePlaylistChanges(studio: StudioRecord) {
  const { id: studioId, isDemo, currentSongId } = studio;
  const queryClient = useQueryClient();
  const { onSubmitStudioSongs } = useStudioUpdate();
  const { mutateAsync: updateCurrentSong } = useUpdateCurrentSongMutation();
  const { mutateAsync: removeSong } = useRemoveSongMutation();
  const { onShowError } = useToasts();

  const queryKey = getPlaylistKey(studioId);
  const readPlaylist = () => flattenPages(queryClient.getQueryData<FirestorePages<SongMinRecord>>(queryKey));
  const tellFailure = () => onShowError('Unable to save the playlist', true);

  const setCurrentSong = async (songId: string) => {
    if (isDemo) return updateStudioInBasicCache(queryClient, studioId, { currentSongId: songId });
    if ((await updateCurrentSong({ studio, currentSongId: songId })) !== 'written') tellFailure();
  };

  return {
    play: async (songId: string) => {
      if (songId !== currentSongId) await setCurrentSong(songId);
    },
    remove: async (songId: string) => {
      if (isDemo) {
        deleteFromPaginatedCache<SongMinRecord>(queryClient, { queryKey }, ({ id }) => id === songId);
      } else if ((await removeSong({ studioId, songId })) === 'failed') {
        return tellFailure();
      }
      if (songId === currentSongId) await setCurrentSong('');
    },
    /** Resolves to whether the song is in the playlist now. */
    add: async (song: SongMinRecord): Promise<boolean> => {
      if ((await onSubmitStudioSongs(studio, [...readPlaylist(), song])) === 'failed') {
        tellFailure();
        return false;
      }
      const [first] = readPlaylist();
      if (first?.id === song.id) await setCurrentSong(song.id);
      return true;
    },
  };
}
