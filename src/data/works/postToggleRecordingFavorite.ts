import { makeApiCall } from '@/data/calls/makeApiCall';

export const postToggleRecordingFavorite = (recordingId: string, isFavorite: boolean) =>
  makeApiCall(
    'http-postEditRecording',
    { recordingId, isFavorite },
    'Unable to toggle favorite for recording',
  );
