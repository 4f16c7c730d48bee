import { makeApiCall } from '@/data/calls/makeApiCall';

/** Gives the new question's id. */
export const postAddSongQuestion = (
  { body, instrument }: { body: string; instrument?: string },
  songId: string,
) => makeApiCall('http-postAddSongQuestion', { body, instrument, songId }, 'Unable to add song question');
