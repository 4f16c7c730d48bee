import type { UseQueryResult } from '@tanstack/react-query';
import { services } from '@/base/services';
import { getUserData } from '@/data/users/usersById';
import type { DocumentData } from '@/platform/database/Database';
import type { FirestoreQueryResult } from './FirestoreQueryResult';
import type { QueryKey } from './getQueryKey';
import { useVirelQuery, type VirelQueryOptions } from './useVirelQuery';

/** Turns a document into the record to cache; `fields` is absent when the document does not exist. */
type DocumentConverter<T> = (fields: DocumentData | undefined, id: string) => T | Promise<T>;

async function withAuthor<T>(data: T): Promise<T> {
  const authorId = (data as { authorId?: string } | undefined)?.authorId;
  if (!authorId) return data;
  try {
    const users = await getUserData([authorId]);
    return { ...data, author: { ...users[authorId], uid: authorId } };
  } catch {
    return data; // already reported; the record is worth showing without its author
  }
}

export async function readDocument<T>(
  path: string,
  converter?: DocumentConverter<T>,
): Promise<FirestoreQueryResult<T>> {
  const { id, data: fields } = await services().database.get(path);
  const data = converter ? await converter(fields, id) : (fields as T);
  return { data: await withAuthor(data) };
}

/** One document; its path is only made when it is read, since an id may not be known yet. */
export function useFirestoreQuery<T>(
  queryKey: QueryKey,
  getPath: () => string,
  {
    converter,
    ...options
  }: VirelQueryOptions<FirestoreQueryResult<T>> & { converter?: DocumentConverter<T> } = {},
): UseQueryResult<FirestoreQueryResult<T>, Error> {
  return useVirelQuery(queryKey, async () => readDocument(getPath(), converter), options);
}
