import {
  type InfiniteData,
  type UseInfiniteQueryOptions,
  type UseInfiniteQueryResult,
  useInfiniteQuery,
} from '@tanstack/react-query';
import { services } from '@/base/services';
import type { Cursor, DatabaseQuery, DocumentData, StoredDocument } from '@/platform/database/Database';
import { oneMinuteCache } from './cachePolicies';
import type { QueryKey } from './getQueryKey';
import type { FirestoreQueryResult } from './useFirestoreQuery';
import { useEnabled } from './useVirelQuery';

/** Turns the documents of a page into rows and fetches whatever else the rows need. If it fails, the page fails. */
export type RowReader<T> = (documents: readonly StoredDocument[]) => T[] | Promise<T[]>;

/** Converts each document on its own. Documents for which `convert` returns nothing are left out. */
export const toRows =
  <T extends object>(convert: (data: DocumentData, id: string) => T | undefined) =>
  (documents: readonly StoredDocument[]): T[] =>
    documents.flatMap(({ data, id }) => convert(data, id) ?? []);

type Page<T> = FirestoreQueryResult<T[]>;
type PageParam = Cursor | undefined;
export type FirestorePages<T> = InfiniteData<Page<T>, PageParam>;

export type FirestoreInfiniteQueryOptions<T> = Partial<
  Omit<
    UseInfiniteQueryOptions<Page<T>, Error, FirestorePages<T>, QueryKey, PageParam>,
    'queryKey' | 'queryFn' | 'enabled'
  >
> & { enabled?: boolean };

/** Only an empty read ends a list: a page whose rows were all dropped may still have a next one. */
const getNextPageParam = ({ cursor }: Page<unknown>): PageParam => cursor;

export async function readPage<T>(
  query: DatabaseQuery,
  startAfter: PageParam,
  readRows: RowReader<T>,
): Promise<Page<T>> {
  const { documents, cursor } = await services().database.query({
    ...query,
    ...(startAfter && { startAfter }),
  });
  return { data: await readRows(documents), ...(cursor && { cursor }) };
}

/**
 * A paged list of documents; the query's limit is the page size. `getQuery` is only called when the query
 * runs, since an id may not be known before.
 */
export function useFirestoreInfiniteQuery<T>(
  queryKey: QueryKey,
  getQuery: () => DatabaseQuery,
  readRows: RowReader<T>,
  options?: FirestoreInfiniteQueryOptions<T>,
): UseInfiniteQueryResult<FirestorePages<T>, Error> {
  const enabled = useEnabled(options);
  return useInfiniteQuery({
    initialPageParam: undefined as PageParam,
    getNextPageParam,
    ...oneMinuteCache,
    ...options,
    queryKey,
    queryFn: async ({ pageParam }) => readPage(getQuery(), pageParam, readRows),
    enabled,
  });
}
