import { services } from '@/base/services';
import { LIMIT } from '@/data/contract/LIMIT';
import type { DatabaseQuery, StoredDocument } from '@/platform/database/Database';
import { documentPath } from '@/platform/database/documentPath';

/** One page of a list whose reader keeps the pages itself, outside the query cache. */
export interface ArrayPage<T> {
  _array: T[];
  _isEnded: boolean;
  /** The last document read, after which the next page starts. Its row may have been dropped. */
  _lastId?: string;
}

/** Reads the page after the document `afterId`, or the first page. */
export async function queryToArray<T>(
  query: DatabaseQuery,
  afterId: string | null | undefined,
  converter: (document: StoredDocument) => T,
  pageSize: number = LIMIT.M,
): Promise<ArrayPage<T>> {
  const { database } = services();
  const after = afterId
    ? await database.get(documentPath(...query.collection.split('/'), afterId))
    : undefined;
  const { documents } = await database.query({
    ...query,
    limit: pageSize,
    ...(after?.data && {
      startAfter: { id: after.id, values: (query.orderBy ?? []).map(([field]) => after.data?.[field]) },
    }),
  });
  return {
    _array: documents.map(converter),
    _isEnded: documents.length < pageSize,
    _lastId: documents.at(-1)?.id,
  };
}
