/*
 * Sends a purchase as given: its fields are those `ServerFunctions` lists for this call.
 */
import { makeApiCall } from './makeApiCall';
import type { ServerRequest } from './ServerFunctions';

export const postBuyItem = (request: ServerRequest<'http-postBuyItem'>) =>
  makeApiCall('http-postBuyItem', request, 'Unable to purchase item');
