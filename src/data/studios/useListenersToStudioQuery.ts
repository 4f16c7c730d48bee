/*
 * Pages through the listeners of one studio. The same args give the cache key, the database query
 * and the choice of converter, so the three change together.
 */
import { DB_STUDIOS } from '@/app/base/collections';
import type { QueryInput } from '@/data/cache/QueryInput';
import {
  type FirestoreInfiniteQueryOptions,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import {
  listenerConverter,
  listenerMinConverter,
  type StudioListener,
} from '@/data/studios/contract/StudioListener';
import type { DatabaseQuery } from '@/platform/database/Database';
import { documentPath } from '@/platform/database/documentPath';
import { getStudioListenersKey } from './studioKeys';

interface Args {
  studioId: string;
  /** "stats" puts the most active first; else those who are present, then the latest. */
  orderBy?: 'stats';
  limit?: number;
  isEnded?: boolean | null;
}

/**
 * Null and undefined both mean no filter, while false still selects the listeners whose isEnded is
 * false.
 */
const whoListens = (isEnded: boolean | null | undefined): Pick<DatabaseQuery, 'where'> =>
  typeof isEnded === 'boolean' ? { where: [['isEnded', '==', isEnded]] } : {};

/**
 * A limit of 0 is dropped like a missing one, because spreading 0 adds no key. In the default
 * order false sorts before true, which puts those with isEnded false first.
 */
export const listenersQuery = ({ studioId, orderBy, limit, isEnded }: Args): DatabaseQuery => ({
  collection: documentPath(DB_STUDIOS, studioId, 'listeners'),
  ...whoListens(isEnded),
  orderBy:
    orderBy === 'stats'
      ? [
          ['commentCount', 'desc'],
          ['reactionCount', 'desc'],
        ]
      : [
          ['isEnded', 'asc'],
          ['timeCreated', 'desc'],
        ],
  ...(limit && { limit }),
});

export const useListenersToStudioQuery = ({
  args,
  options,
}: QueryInput<Args, FirestoreInfiniteQueryOptions<StudioListener>>) =>
  useFirestoreInfiniteQuery<StudioListener>(getStudioListenersKey(args), () => listenersQuery(args), {
    ...options,
    // Stands after the spread so that it wins over a converter in the options.
    converter: ({ data, id }) =>
      args.orderBy === 'stats' ? listenerConverter(data, id) : listenerMinConverter(data, id),
  });
