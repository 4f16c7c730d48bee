/*
 * Deletes a question by its id alone; a failed call rejects, so callers must catch it.
 */
import { makeApiCall } from './makeApiCall';

export const postDeleteSongQuestion = (questionId: string) =>
  makeApiCall('http-postDeleteSongQuestion', { questionId }, 'Unable to delete song question');
