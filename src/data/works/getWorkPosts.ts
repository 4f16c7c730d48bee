import { makeApiCall } from '@/data/calls/makeApiCall';
import type { ServerCursor } from '@/data/contract/ServerFunctions';

export const getWorkPosts = (songId: string, cursor?: ServerCursor) =>
  makeApiCall('http-getSongPosts', { songId, cursor }, 'Unable to load work posts');
