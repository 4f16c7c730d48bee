import { makeApiCall } from '@/data/calls/makeApiCall';
import { whenSet } from '@/data/calls/whenSet';
import type { ServerCursor } from '@/data/contract/ServerFunctions';

/** A page of the user's clips of a work, or of those without one. */
export const getRecordingsByFilters = (
  songId?: string | null,
  passage?: string,
  isFavorite?: boolean,
  cursor?: ServerCursor,
) =>
  makeApiCall(
    'http-getRecordings',
    { songId: songId ?? '', ...whenSet({ passage, isFavorite, cursor }) },
    'Unable to load studio recordings',
  );
