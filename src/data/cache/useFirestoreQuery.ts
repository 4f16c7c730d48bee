import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { services } from '@/base/services';
import type { Cursor, DatabaseQuery, DocumentData } from '@/platform/database/Database';
import { oneMinuteCache } from './cachePolicies';
import type { QueryKey } from './getQueryKey';
import { useVirelQuery, type VirelQueryOptions } from './useVirelQuery';

/** `fields` is absent if the document doesn't exist. */
type DocumentConverter<T> = (fields: DocumentData | undefined, id: string) => T | Promise<T>;

/** One cached read of the document database. It holds plain values only, so that it can be saved on the device. */
export interface FirestoreQueryResult<T> {
  data: T;
  /** Position of the page's last document; absent if the read found nothing. */
  cursor?: Cursor;
}

/** One document. `getPath` is only called when the query runs, since an id may not be known before. */
export function useFirestoreQuery<T>(
  queryKey: QueryKey,
  getPath: () => string,
  { converter, ...options }: VirelQueryOptions<FirestoreQueryResult<T>> & { converter: DocumentConverter<T> },
): UseQueryResult<FirestoreQueryResult<T>, Error> {
  return useVirelQuery(queryKey, async () => readDocument(getPath(), converter), options);
}

/** Counts the documents that a query finds, up to its limit. It runs without waiting for the screen's focus. */
export function useFirestoreListSizeQuery(
  queryKey: QueryKey,
  getQuery: () => DatabaseQuery,
  options?: VirelQueryOptions<{ data: number }>,
): UseQueryResult<{ data: number }, Error> {
  return useQuery({
    ...oneMinuteCache,
    ...options,
    queryKey,
    queryFn: async () => ({ data: await services().database.count(getQuery()) }),
  });
}

export async function readDocument<T>(
  path: string,
  converter: DocumentConverter<T>,
): Promise<FirestoreQueryResult<T>> {
  const { id, data: fields } = await services().database.get(path);
  return { data: await converter(fields, id) };
}
