import { makeApiCall } from '@/data/calls/makeApiCall';
import type { ServerCursor } from '@/data/contract/ServerFunctions';

/** Who plays a work: those with the most minutes first, or the latest. */
export const getSongPlayers = (
  songId: string,
  orderBy: 'totalMinutes' | 'timeUpdated' = 'totalMinutes',
  cursor?: ServerCursor,
) => makeApiCall('http-getSongPlayers', { songId, orderBy, cursor }, 'Unable to load work players');
