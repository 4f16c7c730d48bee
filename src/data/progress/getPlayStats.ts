import { makeApiCall } from '@/data/calls/makeApiCall';

export const getPlayStats = (userId: string) =>
  makeApiCall('http-getPlayStats', { userId }, 'Unable to load play stats');
