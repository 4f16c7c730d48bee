import { callFunction } from '@/data/calls/callFunction';

/** Tells the members of a message that was sent to their group. */
export const pushGroupMessage = (message: { groupId: string; message: string; isHighlight: boolean }) =>
  callFunction('http-pushGroupMessage', message);
