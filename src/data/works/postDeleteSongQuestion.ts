import { makeApiCall } from '@/data/calls/makeApiCall';

export const postDeleteSongQuestion = (questionId: string) =>
  makeApiCall('http-postDeleteSongQuestion', { questionId }, 'Unable to delete song question');
