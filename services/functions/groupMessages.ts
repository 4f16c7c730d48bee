import { ServiceError } from '@/platform/ServiceError';
import { isInside } from '../access/isInside';
import type { StoredUser } from '../records';
import type { Services } from '../Services';
import { tellMessage } from '../triggers/groupMessages';
import type { FunctionHandlers } from './FunctionRegistry';

export function groupMessageFunctions({ store, pushes }: Services): FunctionHandlers {
  return {
    /** Highlights are only pushed to members who have turned alerts on. */
    'http-pushGroupMessage': ({ groupId, message, isHighlight }, uid) => {
      if (!isInside(store, `groups/${groupId}`, uid)) {
        throw new ServiceError('permission-denied', 'Only members write to the group.');
      }
      const { name } = store.get<StoredUser>(`users/${uid}`) ?? { name: '' };
      const isWanted = (member: string, isAlert: unknown) =>
        member !== uid &&
        (!isHighlight || isAlert === true) &&
        store.get<StoredUser>(`users/${member}`)?.isPushEnabled === true &&
        !store.get(`users/${member}/blocked/${uid}`);
      for (const { id, data } of store.all(`groups/${groupId}/group_members`)) {
        if (!isWanted(id, data.isAlert)) continue;
        pushes.send(id, {
          title: String(store.get(`groups/${groupId}`)?.name ?? ''),
          body: tellMessage(name, message),
          deepLink: `virel://group-chats/${groupId}`,
        });
      }
      return {};
    },
  };
}
