import type { UseQueryResult } from '@tanstack/react-query';
import { services } from '@/base/services';
import type { DocumentData } from '@/platform/database/Database';
import type { FirestoreQueryResult } from './FirestoreQueryResult';
import type { QueryKey } from './getQueryKey';
import { useVirelQuery, type VirelQueryOptions } from './useVirelQuery';

/** Turns a document into the record to cache; `fields` is absent when the document does not exist. */
type DocumentConverter<T> = (fields: DocumentData | undefined, id: string) => T | Promise<T>;

export async function readDocument<T>(
  path: string,
  converter: DocumentConverter<T>,
): Promise<FirestoreQueryResult<T>> {
  const { id, data: fields } = await services().database.get(path);
  return { data: await converter(fields, id) };
}

/** One document; its path is only made when it is read, since an id may not be known yet. */
export function useFirestoreQuery<T>(
  queryKey: QueryKey,
  getPath: () => string,
  { converter, ...options }: VirelQueryOptions<FirestoreQueryResult<T>> & { converter: DocumentConverter<T> },
): UseQueryResult<FirestoreQueryResult<T>, Error> {
  return useVirelQuery(queryKey, async () => readDocument(getPath(), converter), options);
}
