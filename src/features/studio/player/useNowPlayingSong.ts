import { cacheForSession } from '@/data/cache/cachePolicies';
import { useFlattenPages } from '@/data/cache/flattenPages';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioSongsQuery } from '@/data/studios/studioPlaylist';
import type { SongMinRecord } from '@/data/works/contract/SongRecord';
import { getNowPlayingSong } from './getNowPlayingSong';

export function useNowPlayingSong(studio: StudioRecord): SongMinRecord | undefined {
  const { data } = useStudioSongsQuery({ args: { studioId: studio.id }, options: cacheForSession });
  const playlist = useFlattenPages(data);
  return getNowPlayingSong(studio, data && playlist);
}
