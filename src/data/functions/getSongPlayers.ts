import { makeApiCall } from './makeApiCall';
import type { ServerCursor } from './ServerFunctions';

/** Who plays a work: those with the most minutes first, or the latest. */
export const getSongPlayers = (
  songId: string,
  orderBy: 'totalMinutes' | 'timeUpdated' = 'totalMinutes',
  cursor?: ServerCursor,
) => makeApiCall('http-getSongPlayers', { songId, orderBy, cursor }, 'Unable to load work players');
