/*
 * Finds the current song by giving getNowPlayingSong the studio and the flattened pages of its
 * song list.
 */
import { cacheForSession } from '@/data/cache/cachePolicies';
import { useFlattenPages } from '@/data/cache/flattenPages';
import { useStudioSongsQuery } from '@/data/queries/useStudioSongsQuery';
import type { SongMinRecord } from '@/data/records/SongRecord';
import type { StudioRecord } from '@/data/records/StudioRecord';
import { getNowPlayingSong } from './getNowPlayingSong';

/** What a listened studio's player plays now. */
export function useNowPlayingSong(studio: StudioRecord): SongMinRecord | undefined {
  // Takes a studio record that is already there, so the query needs no check of the id as in
  // useStudioQueries.
  const { data } = useStudioSongsQuery({ args: { studioId: studio.id }, options: cacheForSession });
  return getNowPlayingSong(studio, useFlattenPages(data));
}
