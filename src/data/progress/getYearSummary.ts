import { makeApiCall } from '@/data/calls/makeApiCall';

export const getYearSummary = (userId: string) =>
  makeApiCall('http-getYearSummary', { userId }, 'Unable to load summary');
