import { callFunction } from '@/data/calls/callFunction';

/** Brings the list of a user's groups up to date. */
export const postUpdateUserGroups = (userId: string) => callFunction('http-postUpdateUserGroups', { userId });
