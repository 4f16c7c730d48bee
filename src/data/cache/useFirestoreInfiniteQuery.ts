import {
  type InfiniteData,
  type UseInfiniteQueryOptions,
  type UseInfiniteQueryResult,
  useInfiniteQuery,
} from '@tanstack/react-query';
import { services } from '@/base/services';
import type { Cursor, DatabaseQuery, DocumentData, StoredDocument } from '@/platform/database/Database';
import { oneMinuteCache } from './cachePolicies';
import type { FirestoreQueryResult } from './FirestoreQueryResult';
import type { QueryKey } from './getQueryKey';
import { useEnabled } from './useEnabled';

/** Makes the rows of a page from its documents, with whatever else the list shows. When it fails, so does the page. */
export type RowReader<T> = (documents: readonly StoredDocument[]) => T[] | Promise<T[]>;

/** Converts each document on its own; one that cannot be converted gives nothing and is left out. */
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

/** A list ends with a read that finds nothing; a page whose rows were all dropped may still have a next one. */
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
 * A list of documents, page by page; the query's limit is the page's size. The query is only made when it is
 * read, since an id may not be known yet.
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
