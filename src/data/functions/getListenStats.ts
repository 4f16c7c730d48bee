/*
 * Fetches the listening figures of the given user, who needn't be the caller.
 */
import { makeApiCall } from './makeApiCall';

export const getListenStats = (userId: string) =>
  makeApiCall('http-getListenStats', { userId }, 'Unable to load listen stats');
