import { makeApiCall } from '@/data/calls/makeApiCall';

/** Joins a challenge. */
export const updateChallengeMembership = (challengeId: string) =>
  makeApiCall(
    'http-postChallengeAction',
    { action: 'join', challengeId },
    'Unable to update challenge membership',
  );
