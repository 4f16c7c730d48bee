/*
 * Fetches a page of one studio's recordings; leaving out the cursor asks for the first page.
 */
import { makeApiCall } from './makeApiCall';
import type { ServerCursor } from './ServerFunctions';
import { whenSet } from './whenSet';

export const getRecordingsByStudio = (studioId: string, cursor?: ServerCursor) =>
  makeApiCall('http-getRecordings', { studioId, ...whenSet({ cursor }) }, 'Unable to load studio recordings');
