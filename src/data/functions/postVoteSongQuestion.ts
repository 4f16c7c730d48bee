import { makeApiCall } from './makeApiCall';
import type { Vote } from './ServerFunctions';

export const postVoteSongQuestion = (questionId: string, vote: Vote) =>
  makeApiCall('http-postVoteSongQuestion', { questionId, vote }, 'Unable to vote song question');
