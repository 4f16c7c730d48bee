import { makeApiCall } from './makeApiCall';

export const postLeagueOptOut = (isOptOutLeague: boolean) =>
  makeApiCall('http-postLeagueOptOut', { isOptOutLeague }, 'Unable to opt out');
