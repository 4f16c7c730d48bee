import { makeApiCall } from '@/data/calls/makeApiCall';

export const getListenStats = (userId: string) =>
  makeApiCall('http-getListenStats', { userId }, 'Unable to load listen stats');
