import { callFunction } from '@/data/calls/callFunction';

/** Counts what a listener says in a studio: a message, or an emoji as reaction. */
export const postStudioMessage = (
  studioId: string,
  messageType: 'message' | 'reaction' = 'message',
  message = '',
) => callFunction('http-postStudioMessage', { studioId, messageType, message });
