import { makeApiCall } from '@/data/calls/makeApiCall';

export const getRewards = () => makeApiCall('http-getRewards', {}, 'Unable to load get rewards');
