import { makeApiCall } from '@/data/calls/makeApiCall';

/** Registers a clip; the reply names the address to which its bytes go. */
export const postCreateRecording = (studioId: string, instrument: string, tags: string[], songId: string) =>
  makeApiCall(
    'http-postCreateRecording',
    { studioId, instrument, tags, songId, isPrivate: true },
    'Unable to create recording',
  );
