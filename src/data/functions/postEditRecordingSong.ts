import { makeApiCall } from './makeApiCall';

export const postEditRecordingSong = (recordingId: string, songId: string) =>
  makeApiCall('http-postEditRecording', { recordingId, songId }, 'Unable to edit recording song');
