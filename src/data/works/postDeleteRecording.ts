import { makeApiCall } from '@/data/calls/makeApiCall';

export const postDeleteRecording = (recordingId: string) =>
  makeApiCall('http-postDeleteRecording', { recordingId }, 'Unable to delete recording');
