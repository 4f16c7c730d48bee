import { makeApiCall } from '@/data/calls/makeApiCall';
import type { ServerRequest } from '@/data/contract/ServerFunctions';

export const postBuyItem = (request: ServerRequest<'http-postBuyItem'>) =>
  makeApiCall('http-postBuyItem', request, 'Unable to purchase item');
