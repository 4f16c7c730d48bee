/*
 * Fetches a page of a work's posts, without the `parentPostId` that `getWorkPostComments` sends.
 */
import { makeApiCall } from './makeApiCall';
import type { ServerCursor } from './ServerFunctions';

export const getWorkPosts = (songId: string, cursor?: ServerCursor) =>
  makeApiCall('http-getSongPosts', { songId, cursor }, 'Unable to load work posts');
