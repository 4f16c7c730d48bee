/*
 * Fetches a page of the comments under a post, with the same server function as `getWorkPosts`.
 * What differs is `parentPostId`, which is sent even when none is given.
 */
import { makeApiCall } from './makeApiCall';
import type { ServerCursor } from './ServerFunctions';

export const getWorkPostComments = (songId: string, parentPostId?: string | null, cursor?: ServerCursor) =>
  makeApiCall(
    'http-getSongPosts',
    { songId, cursor, parentPostId: parentPostId ?? '' },
    'Unable to load work posts',
  );
