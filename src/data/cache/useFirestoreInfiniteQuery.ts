import {
  type InfiniteData,
  type UseInfiniteQueryOptions,
  type UseInfiniteQueryResult,
  useInfiniteQuery,
} from '@tanstack/react-query';
import { services } from '@/base/services';
import type { Cursor, DatabaseQuery, StoredDocument } from '@/platform/database/Database';
import { oneMinuteCache } from './cachePolicies';
import type { FirestoreQueryResult } from './FirestoreQueryResult';
import { fillRows } from './fillRows';
import type { QueryKey } from './getQueryKey';
import { useEnabled } from './useEnabled';

/** Makes a row of a list; a document that cannot be read gives nothing and is left out. */
export type RowConverter = (document: StoredDocument) => object | undefined;

type Page<T> = FirestoreQueryResult<T[]>;
type PageParam = Cursor | undefined;
export type FirestorePages<T> = InfiniteData<Page<T>, PageParam>;

export type FirestoreInfiniteQueryOptions<T> = Partial<
  Omit<
    UseInfiniteQueryOptions<Page<T>, Error, FirestorePages<T>, QueryKey, PageParam>,
    'queryKey' | 'queryFn' | 'enabled'
  >
> & {
  enabled?: boolean;
  converter?: RowConverter;
  /** Reads what else the rows need. When it fails, the page has failed. */
  complete?: (rows: readonly T[]) => Promise<unknown>;
};

/** A list ends with a read that finds nothing; a page whose rows were all dropped may still have a next one. */
const getNextPageParam = ({ cursor }: Page<unknown>): PageParam => cursor;

export async function readPage<T>(
  query: DatabaseQuery,
  startAfter: PageParam,
  converter: RowConverter = ({ data }) => data,
): Promise<Page<T>> {
  const { documents, cursor } = await services().database.query({
    ...query,
    ...(startAfter && { startAfter }),
  });
  const rows = documents.flatMap((document) => converter(document) ?? []);
  return { data: await fillRows<T>(rows), ...(cursor && { cursor }) };
}

/**
 * A list of documents, page by page; the query's limit is the page's size. The query is only made when it is
 * read, since an id may not be known yet.
 */
export function useFirestoreInfiniteQuery<T>(
  queryKey: QueryKey,
  getQuery: () => DatabaseQuery,
  { converter, complete, ...options }: FirestoreInfiniteQueryOptions<T> = {},
): UseInfiniteQueryResult<FirestorePages<T>, Error> {
  const enabled = useEnabled(options);
  return useInfiniteQuery({
    initialPageParam: undefined as PageParam,
    getNextPageParam,
    ...oneMinuteCache,
    ...options,
    queryKey,
    queryFn: async ({ pageParam }) => {
      const page = await readPage<T>(getQuery(), pageParam, converter);
      await complete?.(page.data);
      return page;
    },
    enabled,
  });
}

/** A list that only names its people: the users function tells the rest of the row. */
export const toUidRow: RowConverter = ({ id }) => ({ uid: id });
