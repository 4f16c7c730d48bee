import type { UseQueryResult } from '@tanstack/react-query';
import { services } from '@/base/services';
import type { DocumentData } from '@/platform/database/Database';
import type { FirestoreQueryResult } from './FirestoreQueryResult';
import type { QueryKey } from './getQueryKey';
import { useVirelQuery, type VirelQueryOptions } from './useVirelQuery';

/** `fields` is absent if the document doesn't exist. */
type DocumentConverter<T> = (fields: DocumentData | undefined, id: string) => T | Promise<T>;

export async function readDocument<T>(
  path: string,
  converter: DocumentConverter<T>,
): Promise<FirestoreQueryResult<T>> {
  const { id, data: fields } = await services().database.get(path);
  return { data: await converter(fields, id) };
}

/** One document. `getPath` is only called when the query runs, since an id may not be known before. */
export function useFirestoreQuery<T>(
  queryKey: QueryKey,
  getPath: () => string,
  { converter, ...options }: VirelQueryOptions<FirestoreQueryResult<T>> & { converter: DocumentConverter<T> },
): UseQueryResult<FirestoreQueryResult<T>, Error> {
  return useVirelQuery(queryKey, async () => readDocument(getPath(), converter), options);
}
