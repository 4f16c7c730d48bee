import { makeApiCall } from './makeApiCall';
import type { Vote } from './ServerFunctions';

export const postVoteSongPost = (postId: string, vote: Vote) =>
  makeApiCall('http-postVoteSongPost', { postId, vote }, 'Unable to vote song post');
