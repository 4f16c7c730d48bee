import { makeApiCall } from '@/data/calls/makeApiCall';
import type { ServerCursor } from '@/data/contract/ServerFunctions';

export const getWorkPostComments = (songId: string, parentPostId?: string | null, cursor?: ServerCursor) =>
  makeApiCall(
    'http-getSongPosts',
    { songId, cursor, parentPostId: parentPostId ?? '' },
    'Unable to load work posts',
  );
