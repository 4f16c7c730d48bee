import { makeApiCall } from '@/data/calls/makeApiCall';

/** The same figures for the demo studio. */
export const getStudioDemoRewards = () =>
  makeApiCall('http-postOnboardingAction', { action: 'studio-demo' }, 'Unable to load end stats');
