import { makeApiCall } from '@/data/calls/makeApiCall';

export const postDeleteSongPost = (postId: string) =>
  makeApiCall('http-postDeleteSongPost', { postId }, 'Unable to delete song post');
