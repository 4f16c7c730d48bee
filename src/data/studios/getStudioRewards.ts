import { makeApiCall } from '@/data/calls/makeApiCall';

export const getStudioRewards = (studioId: string) =>
  makeApiCall('http-getEndOfStudioStats', { studioId }, 'Unable to load end stats');
