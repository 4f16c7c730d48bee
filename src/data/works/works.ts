import type { QueryClient } from '@tanstack/react-query';
import { DB_SONGS } from '@/base/collections';
import { fiveMinuteCache, retryUnlessMissing } from '@/data/cache/cachePolicies';
import { invalidateKeys } from '@/data/cache/cacheUpdates';
import { getQueryKey } from '@/data/cache/getQueryKey';
import {
  type FirestoreInfiniteQueryOptions,
  type RowReader,
  toRows,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import { type FirestoreQueryResult, useFirestoreQuery } from '@/data/cache/useFirestoreQuery';
import type { QueryInput, VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { LIMIT } from '@/data/contract/LIMIT';
import { useMe } from '@/data/users/MeContext';
import {
  type SongMinRecord,
  type SongRecord,
  songConverter,
  songMinConverter,
  type Work,
  workConverter,
} from '@/data/works/contract/SongRecord';
import { WorkType } from '@/data/works/contract/WorkType';
import type { DatabaseQuery, DocumentData } from '@/platform/database/Database';
import { documentPath } from '@/platform/database/documentPath';
import { ServiceError } from '@/platform/ServiceError';
import { canUseWork } from './contract/privateWorks';

export const useWorkQuery = ({
  args: { songId },
  options,
}: QueryInput<{ songId: string }, VirelQueryOptions<FirestoreQueryResult<Work>>>) =>
  useFirestoreQuery<Work>(getQueryKey(['songs', 'work'], { songId }), () => documentPath(DB_SONGS, songId), {
    enabled: songId !== '',
    retry: retryUnlessMissing,
    ...options,
    converter: (fields, id) => {
      if (!fields) throw new ServiceError('not-found', 'No work found');
      return workConverter(fields, id);
    },
  });

export type WorksLookup = 'featured' | 'recent' | 'popular';

const EXPLORE_QUERIES: Record<WorksLookup, Omit<DatabaseQuery, 'collection'>> = {
  featured: { where: [['isActivated', '==', true]] },
  popular: { orderBy: [['playerCount', 'desc']] },
  recent: { orderBy: [['timeUpdated', 'desc']] },
};

/** Everybody can read a work that somebody has made for themselves, but only its maker finds it in lists. */
function useWorkRows<T extends object>(convert: (data: DocumentData, id: string) => T): RowReader<T> {
  const { uid } = useMe().me;
  return toRows((data, id) => (canUseWork(uid, data) ? convert(data, id) : undefined));
}

const WORK_LISTS_KEY = getQueryKey(['works', 'workList']);

export const useWorksExploreInfiniteQuery = ({
  args: { lookupType, workType, limit = LIMIT.M },
  options,
}: QueryInput<
  { lookupType: WorksLookup; workType: WorkType; limit?: number },
  FirestoreInfiniteQueryOptions<Work>
>) => {
  const { where = [], ...query } = EXPLORE_QUERIES[lookupType];
  return useFirestoreInfiniteQuery<Work>(
    getQueryKey(['works', 'workList'], { lookupType, workType }),
    () => ({ ...query, collection: DB_SONGS, where: [...where, ['songType', '==', workType]], limit }),
    useWorkRows(workConverter),
    options,
  );
};

export const invalidateWorkLists = (queryClient: QueryClient): void =>
  invalidateKeys(queryClient, [WORK_LISTS_KEY]);

/** The works that the community has played most recently. */
export const useWorksRecentInfiniteQuery = () =>
  useFirestoreInfiniteQuery<SongRecord>(
    getQueryKey(['songs', 'recent']),
    () => ({ collection: DB_SONGS, orderBy: [['timeUpdated', 'desc']], limit: LIMIT.M }),
    useWorkRows(songConverter),
  );

/** The works that the community has played most often, of one type or of all types. */
export const useTrendingSongsQuery = ({
  args: { pageSize = 10, workType = WorkType.Unknown },
  options,
}: QueryInput<{ pageSize?: number; workType?: WorkType }, FirestoreInfiniteQueryOptions<SongMinRecord>>) =>
  useFirestoreInfiniteQuery<SongMinRecord>(
    getQueryKey(['songs', 'trending'], { workType }),
    () => ({
      collection: DB_SONGS,
      ...(workType > WorkType.Unknown && { where: [['songType', '==', workType]] as const }),
      orderBy: [['playCount', 'desc']],
      limit: pageSize,
    }),
    useWorkRows(songMinConverter),
    { ...options, ...fiveMinuteCache },
  );
