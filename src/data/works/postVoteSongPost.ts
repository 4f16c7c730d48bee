import { makeApiCall } from '@/data/calls/makeApiCall';
import type { Vote } from '@/data/contract/ServerFunctions';

export const postVoteSongPost = (postId: string, vote: Vote) =>
  makeApiCall('http-postVoteSongPost', { postId, vote }, 'Unable to vote song post');
