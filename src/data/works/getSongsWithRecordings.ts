import { makeApiCall } from '@/data/calls/makeApiCall';
import type { ServerCursor } from '@/data/contract/ServerFunctions';

/** A page of the works of which the user has clips. */
export const getSongsWithRecordings = (cursor?: ServerCursor) =>
  makeApiCall(
    'http-getSongsWithRecordings',
    { cursor, excludeRecordingsWithoutSong: false },
    'Unable to load studio songs with recordings',
  );
