import { makeApiCall } from '@/data/calls/makeApiCall';

export const getShopData = (request: object = {}) =>
  makeApiCall('http-getStorefront', request, 'Unable to load shop');
