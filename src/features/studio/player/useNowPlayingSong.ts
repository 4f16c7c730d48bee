import { cacheForSession } from '@/data/cache/cachePolicies';
import { useFlattenPages } from '@/data/cache/flattenPages';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioSongsQuery } from '@/data/studios/studioPlaylist';
import { type SongMinRecord, songMinConverter } from '@/data/works/contract/SongRecord';
import { WorkType } from '@/data/works/contract/WorkType';
import { getNowPlayingSong } from './getNowPlayingSong';

export function useNowPlayingSong(studio: StudioRecord): SongMinRecord | undefined {
  const { data } = useStudioSongsQuery({ args: { studioId: studio.id }, options: cacheForSession });
  const playlist = useFlattenPages(data);
  const { currentSongId } = studio;
  // The song has no name until the playlist has loaded, because "Just jamming" would be wrong.
  if (!data && currentSongId) return songMinConverter({ songType: WorkType.Technique }, currentSongId);
  return getNowPlayingSong(studio, playlist);
}
