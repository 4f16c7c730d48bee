import { makeApiCall } from './makeApiCall';
import type { ServerCursor } from './ServerFunctions';

/** A page of the works of which the user has clips. */
export const getSongsWithRecordings = (cursor?: ServerCursor) =>
  makeApiCall(
    'http-getSongsWithRecordings',
    { cursor, excludeRecordingsWithoutSong: false },
    'Unable to load studio songs with recordings',
  );
