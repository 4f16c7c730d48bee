import { makeApiCall } from '@/data/calls/makeApiCall';

export const postUpdateUsername = (username: string) =>
  makeApiCall('http-postUpdateUsername', { username }, 'Unable to update username');
