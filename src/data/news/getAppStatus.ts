import { makeApiCall } from '@/data/calls/makeApiCall';

export const getAppStatus = () => makeApiCall('http-getAppStatus', {}, 'Unable to load app status');
