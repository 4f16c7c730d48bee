import { makeApiCall } from './makeApiCall';

export const postUpdateUsername = (username: string) =>
  makeApiCall('http-postUpdateUsername', { username }, 'Unable to update username');
