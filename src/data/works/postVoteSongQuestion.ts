import { makeApiCall } from '@/data/calls/makeApiCall';
import type { Vote } from '@/data/contract/ServerFunctions';

export const postVoteSongQuestion = (questionId: string, vote: Vote) =>
  makeApiCall('http-postVoteSongQuestion', { questionId, vote }, 'Unable to vote song question');
