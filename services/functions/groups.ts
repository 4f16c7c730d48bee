import { showDocument } from '../database/rights';
import type { Services } from '../Services';
import type { FunctionHandlers } from './FunctionRegistry';

export function groupFunctions({ store }: Services): FunctionHandlers {
  return {
    'http-getGroups': ({ groupIds }, uid) => ({
      groups: Object.fromEntries(
        groupIds.map((id) => [id, showDocument(store, uid, `groups/${id}`) ?? null]),
      ),
    }),

    /** Each member's own list holds copies of the groups, by which it is sorted. */
    'http-postUpdateUserGroups': (_request, uid) => {
      for (const { id } of store.all(`users/${uid}/user_groups`)) {
        const group = store.get(`groups/${id}`);
        if (group) store.set(`users/${uid}/user_groups/${id}`, group, { merge: true });
      }
      return {};
    },
  };
}
