import { makeApiCall } from '@/data/calls/makeApiCall';

export const getInventory = () => makeApiCall('http-getInventory', {}, 'Unable to load inventory');
