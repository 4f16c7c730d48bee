/*
 * Fetches a page of the questions about a work; the cursor tells where to go on.
 */
import { makeApiCall } from './makeApiCall';
import type { ServerCursor } from './ServerFunctions';

export const getWorkQuestions = (songId: string, cursor?: ServerCursor) =>
  makeApiCall('http-getSongQuestions', { songId, cursor }, 'Unable to load work questions');
