import { makeApiCall } from '@/data/calls/makeApiCall';

export const postEditRecordingSong = (recordingId: string, songId: string) =>
  makeApiCall('http-postEditRecording', { recordingId, songId }, 'Unable to edit recording song');
