import { services } from '@/base/services';
import { LIMIT } from '@/data/contract/LIMIT';
import { getUserData } from '@/data/users/usersById';
import { onlyUnique } from '@/format/values';
import type { DatabaseQuery, StoredDocument } from '@/platform/database/Database';
import { documentPath } from '@/platform/database/documentPath';

/** One page of a list that its reader keeps itself. */
export interface ArrayPage<T> {
  _array: T[];
  _isEnded: boolean;
  /** The last document read, behind which the next page begins: its row may have been dropped. */
  _lastId?: string;
}

/** Reads the page behind the document `afterId`, or the first one. */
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

/** Fills the rows with their users and drops those whose user no longer exists. */
export async function getUserWithResult<T extends { uid?: string; id?: string }>(
  page: ArrayPage<T>,
): Promise<ArrayPage<T>> {
  const uids = page._array.flatMap((row) => row.uid || []).filter(onlyUnique);
  if (uids.length === 0) return page;
  const users = await getUserData(uids);
  return {
    ...page,
    _array: page._array.flatMap((row) => {
      const user = row.uid ? users[row.uid] : undefined;
      return user ? { ...row, ...user, id: row.id } : [];
    }),
  };
}
