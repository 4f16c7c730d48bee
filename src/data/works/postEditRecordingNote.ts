import { makeApiCall } from '@/data/calls/makeApiCall';

export const postEditRecordingNote = (recordingId: string, note: string) =>
  makeApiCall('http-postEditRecording', { recordingId, note }, 'Unable to edit recording note');
