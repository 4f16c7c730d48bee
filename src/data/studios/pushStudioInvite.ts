import { callFunction } from '@/data/calls/callFunction';

/** Invites users to a studio and tells them. */
export const pushStudioInvite = (studioId: string, invites: string[]) =>
  callFunction('http-pushStudioInvite', { studioId, invites });
