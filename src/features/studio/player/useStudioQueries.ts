import { cacheForSession } from '@/data/cache/cachePolicies';
import { useFlattenPages } from '@/data/cache/flattenPages';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioSongsQuery } from '@/data/studios/studioPlaylist';
import { useStudioQuery } from '@/data/studios/studioRecord';
import { STUDIO_DEMO_ID } from '@/data/users/contract/onboarding';
import type { SongMinRecord } from '@/data/works/contract/SongRecord';
import { getNowPlayingSong } from './nowPlayingSong';

interface StudioQueries {
  studio?: StudioRecord;
  nowPlayingSong?: SongMinRecord;
}

/** A studio with its current song. The demo and its playlist exist only in the cache. */
export function useStudioQueries(studioId: string): StudioQueries {
  const { data } = useStudioQuery({ args: { studioId }, options: cacheForSession });
  const songs = useStudioSongsQuery({
    args: { studioId },
    options: { enabled: studioId !== '' && studioId !== STUDIO_DEMO_ID },
  });
  const playlist = useFlattenPages(songs.data);
  const studio = data?.data;
  return {
    studio,
    nowPlayingSong: studio && getNowPlayingSong(studio, songs.data && playlist),
  };
}
