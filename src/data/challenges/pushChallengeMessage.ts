import { callFunction } from '@/data/calls/callFunction';

/** Tells the members of a new highlight. */
export const pushChallengeMessage = (challengeId: string, message: string) =>
  callFunction('http-pushChallengeMessage', { challengeId, message });
