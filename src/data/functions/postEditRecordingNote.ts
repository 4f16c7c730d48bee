/*
 * Saves a recording's note through the general edit function, sending no other field to change.
 */
import { makeApiCall } from './makeApiCall';

export const postEditRecordingNote = (recordingId: string, note: string) =>
  makeApiCall('http-postEditRecording', { recordingId, note }, 'Unable to edit recording note');
