/*
 * Fetches the signed-in user's rewards; there is nothing to pass.
 */
import { makeApiCall } from './makeApiCall';

export const getRewards = () => makeApiCall('http-getRewards', {}, 'Unable to load get rewards');
