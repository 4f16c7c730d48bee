import { makeApiCall } from '@/data/calls/makeApiCall';

export const postLeagueOptOut = (isOptOutLeague: boolean) =>
  makeApiCall('http-postLeagueOptOut', { isOptOutLeague }, 'Unable to opt out');
