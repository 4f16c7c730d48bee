import { cacheForSession } from '@/data/cache/cachePolicies';
import { useFlattenPages } from '@/data/cache/flattenPages';
import { useStudioQuery } from '@/data/queries/useStudioQuery';
import { useStudioSongsQuery } from '@/data/queries/useStudioSongsQuery';
import type { SongMinRecord } from '@/data/records/SongRecord';
import type { StudioRecord } from '@/data/records/StudioRecord';
import { STUDIO_DEMO_ID } from '@/data/vocabulary/onboarding';
import { getNowPlayingSong } from './getNowPlayingSong';

interface StudioQueries {
  studio?: StudioRecord;
  studioPlaylist: SongMinRecord[];
  nowPlayingSong?: SongMinRecord;
  /** Of the studio itself; it runs without its playlist. */
  loadError?: Error;
}

/** A studio with what is played in it. The demo and its playlist lie on the device alone. */
export function useStudioQueries(studioId: string): StudioQueries {
  const { data, error } = useStudioQuery({ args: { studioId }, options: cacheForSession });
  const songs = useStudioSongsQuery({
    args: { studioId },
    options: { enabled: studioId !== '' && studioId !== STUDIO_DEMO_ID },
  });
  const studioPlaylist = useFlattenPages(songs.data);
  const studio = data?.data;
  return {
    studio,
    studioPlaylist,
    nowPlayingSong: studio && getNowPlayingSong(studio, studioPlaylist),
    loadError: studio ? undefined : (error ?? undefined),
  };
}
