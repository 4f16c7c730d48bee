import { makeApiCall } from '@/data/calls/makeApiCall';
import { whenSet } from '@/data/calls/whenSet';
import type { ServerCursor } from '@/data/contract/ServerFunctions';

export const getRecordingsByStudio = (studioId: string, cursor?: ServerCursor) =>
  makeApiCall('http-getRecordings', { studioId, ...whenSet({ cursor }) }, 'Unable to load studio recordings');
