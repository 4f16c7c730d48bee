/*
 * Fetches the inventory; the request names no user, as the call is made as the signed-in one.
 */
import { makeApiCall } from './makeApiCall';

export const getInventory = () => makeApiCall('http-getInventory', {}, 'Unable to load inventory');
