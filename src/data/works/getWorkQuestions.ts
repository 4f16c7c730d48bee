import { makeApiCall } from '@/data/calls/makeApiCall';
import type { ServerCursor } from '@/data/contract/ServerFunctions';

export const getWorkQuestions = (songId: string, cursor?: ServerCursor) =>
  makeApiCall('http-getSongQuestions', { songId, cursor }, 'Unable to load work questions');
