import { callFunction } from '@/data/calls/callFunction';

/** Brings the activity of a group's members up to date. */
export const postUpdateGroupMembers = (groupId: string) =>
  callFunction('http-postUpdateGroupMembers', { groupId });
