import { makeApiCall } from '@/data/calls/makeApiCall';

export const postAddRecordingPassage = (recordingId: string, passage: string) =>
  makeApiCall('http-postEditRecording', { recordingId, passage }, 'Unable to add recording passage');
