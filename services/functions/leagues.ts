import { listSet, toSetPath } from '../leagues/sets';
import type { StoredUser } from '../records';
import type { Services } from '../Services';
import type { FunctionHandlers } from './FunctionRegistry';

export function leagueFunctions({ store }: Services): FunctionHandlers {
  return {
    'http-getRankPosition': ({ userId, setId, rankId }) => ({
      setPosition: setId && rankId ? listSet(store, toSetPath(rankId, setId)).indexOf(userId) : -1,
    }),

    /**
     * Opting out in the middle of a week forfeits its score, and moves the user down a league when it ends.
     */
    'http-postLeagueOptOut': ({ isOptOutLeague }, uid) => {
      const { rank = 1, setId } = store.get<StoredUser>(`users/${uid}`) ?? {};
      if (isOptOutLeague && setId) {
        store.write([
          { kind: 'delete', path: `${toSetPath(rank, setId)}/${uid}` },
          { kind: 'update', path: `users/${uid}`, data: { setId: '', hasLeftSet: true } },
        ]);
      }
      store.update(`users/${uid}`, { isOptOutLeague });
      return { isOptOutLeague };
    },
  };
}
