/*
 * Pushes news of a group message to the members of the group. The handler refuses callers who
 * aren't inside the group, builds one push from the sender's name and the message, and sends that
 * same push to each member whom the highlight rule lets through.
 */
import { ServiceError } from '@/platform/ServiceError';
import { isInside } from '../access/isInside';
import { sendPush } from '../mail/sendPush';
import { tellMessage } from '../mail/tellMessage';
import type { StoredUser } from '../records';
import type { Services } from '../Services';
import type { FunctionHandlers } from './FunctionRegistry';

export function groupMessageFunctions(services: Services): FunctionHandlers {
  const { store } = services;
  return {
    /** Highlights are only pushed to members who have turned alerts on. */
    'http-pushGroupMessage': ({ groupId, message, isHighlight }, uid) => {
      if (!isInside(store, `groups/${groupId}`, uid)) {
        throw new ServiceError('permission-denied', 'Only members write to the group.');
      }
      const { name } = store.get<StoredUser>(`users/${uid}`) ?? { name: '' };
      const push = {
        title: String(store.get(`groups/${groupId}`)?.name ?? ''),
        body: tellMessage(name, message),
        deepLink: `virel://group-chats/${groupId}`,
      };
      for (const { id, data } of store.all(`groups/${groupId}/group_members`)) {
        // An ordinary message ignores isAlert: with isHighlight false the first half is already
        // true. For a highlight, a member entry without isAlert counts as turned off.
        if (!isHighlight || data.isAlert) sendPush(services, { from: uid, to: id }, push);
      }
      return {};
    },
  };
}
