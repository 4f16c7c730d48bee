import { callFunction, makeApiCall } from '@/data/calls/makeApiCall';
import type { ServerReply, ServerRequest } from '@/data/contract/ServerFunctions';
import { toXpBoost } from '@/data/studios/contract/XpBoost';
import { ServiceError } from '@/platform/ServiceError';

export type StudioActionRequest = Exclude<
  ServerRequest<'http-postStudioAction'>,
  { action: 'add-activity-reaction' }
>;
export type StudioActionResult = Extract<
  ServerReply<'http-postStudioAction', StudioActionRequest>,
  { studio: object }
>;

/** Covers every step of a studio's life. If the backend refuses, the call fails with the backend's text. */
export async function postStudioAction(request: StudioActionRequest): Promise<StudioActionResult> {
  const failureText = `Unable to post ${request.action}`;
  const reply = await makeApiCall('http-postStudioAction', request, failureText);
  if (reply.error) throw new ServiceError('failed-precondition', reply.error);
  if (!reply.studio) throw new Error(failureText);
  const { activeXpBoosts } = reply.studio;
  return activeXpBoosts
    ? { ...reply, studio: { ...reply.studio, activeXpBoosts: activeXpBoosts.map(toXpBoost) } }
    : reply;
}

export const postStudioConsumeXpBoost = (request: ServerRequest<'http-postStudioConsumeXpBoost'>) =>
  makeApiCall('http-postStudioConsumeXpBoost', request, 'Unable to use XP boost');

/** Counts a listener's message, or an emoji as a reaction. */
export const postStudioMessage = (
  studioId: string,
  messageType: 'message' | 'reaction' = 'message',
  message = '',
) => callFunction('http-postStudioMessage', { studioId, messageType, message });

/** Invites users to a studio and notifies them. */
export const pushStudioInvite = (studioId: string, invites: string[]) =>
  callFunction('http-pushStudioInvite', { studioId, invites });
