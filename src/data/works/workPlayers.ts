import { getQueryKey } from '@/data/cache/getQueryKey';
import { useApiInfiniteQuery } from '@/data/cache/useApiInfiniteQuery';
import { makeApiCall } from '@/data/calls/makeApiCall';
import type { ServerCursor } from '@/data/contract/replies';
import type { WorkPlayerRow } from './contract/WorkFunctions';

const getSongPlayers = (songId: string, orderBy: 'totalMinutes' | 'timeUpdated', cursor?: ServerCursor) =>
  makeApiCall('http-getSongPlayers', { songId, orderBy, cursor }, 'Unable to load work players');

export const getWorkActivityKey = (songId: string) => getQueryKey(['works', 'songActivity'], { songId });

/** The players of a work, those with the most minutes first. */
export const useWorkPlayersInfiniteQuery = (songId: string) =>
  useApiInfiniteQuery<WorkPlayerRow>(getQueryKey(['works', 'songPlayers'], { songId }), (cursor) =>
    getSongPlayers(songId, 'totalMinutes', cursor),
  );

/** The players of a work, the most recent first. */
export const useWorkActivityInfiniteQuery = (songId: string) =>
  useApiInfiniteQuery<WorkPlayerRow>(getWorkActivityKey(songId), (cursor) =>
    getSongPlayers(songId, 'timeUpdated', cursor),
  );
