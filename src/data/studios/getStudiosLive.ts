import { makeApiCall } from '@/data/calls/makeApiCall';

/** How many studios are live now. */
export const getStudiosLive = (userId: string) =>
  makeApiCall(
    'http-getStatsLiveCurrent',
    { userId, userHours: new Date().getHours() },
    'Unable to load live studios',
  );
