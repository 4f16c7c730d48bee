/*
 * Fetches the playing figures of one user, typed as `PlayStats` by `ServerFunctions`.
 */
import { makeApiCall } from './makeApiCall';

export const getPlayStats = (userId: string) =>
  makeApiCall('http-getPlayStats', { userId }, 'Unable to load play stats');
