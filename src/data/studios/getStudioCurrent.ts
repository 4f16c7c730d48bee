import { makeApiCall } from '@/data/calls/makeApiCall';

/** The user's own studios that have not ended. */
export const getStudioCurrent = (userId: string) =>
  makeApiCall('http-getStatsMeCurrent', { userId }, 'Unable to load upcoming studios');
