import type {
  Database,
  DatabaseQuery,
  DocumentData,
  DocumentSnapshot,
  QueryPage,
  StoredDocument,
  WriteData,
} from '../database/Database';
import { checkedPath } from '../database/documentPath';
import { hasCode, ServiceError } from '../ServiceError';
import type { LocalConnection } from './LocalConnection';
import type { DatabaseRequests, WireRead, WireWrite } from './protocol';
import { decodeWire, encodeWire } from './wire';

const MAX_ATTEMPTS = 5;

type WireDocument = { path: string; version: number; data?: unknown };

const snapshotOf = ({ path, data }: WireDocument): DocumentSnapshot => {
  const id = path.slice(path.lastIndexOf('/') + 1);
  return data === undefined ? { id, path } : { id, path, data: decodeWire(data) as DocumentData };
};

export function localDatabase(connection: LocalConnection): Database {
  const post = <K extends keyof DatabaseRequests, T>(operation: K, request: DatabaseRequests[K]) =>
    connection.post<T>(`/database/${operation}`, request);

  const read = (path: string) => post<'get', WireDocument>('get', { path: checkedPath(path) });
  const commit = (writes: WireWrite[], reads: WireRead[] = []) =>
    post<'commit', void>('commit', { reads, writes });

  const wireQuery = (query: DatabaseQuery): DatabaseQuery => ({
    ...query,
    collection: checkedPath(query.collection),
    ...(query.where && {
      where: query.where.map(([field, operator, value]) => [field, operator, encodeWire(value)] as const),
    }),
    ...(query.startAfter && {
      startAfter: { ...query.startAfter, values: query.startAfter.values.map(encodeWire) },
    }),
  });

  const setWrite = (path: string, data: WriteData, merge = false): WireWrite => ({
    kind: 'set',
    path: checkedPath(path),
    data: encodeWire(data),
    merge,
  });
  const updateWrite = (path: string, data: WriteData): WireWrite => ({
    kind: 'update',
    path: checkedPath(path),
    data: encodeWire(data),
  });

  return {
    get: async (path) => snapshotOf(await read(path)),
    async query(query) {
      const page = await post<'query', { documents: WireDocument[]; cursor?: QueryPage['cursor'] }>('query', {
        query: wireQuery(query),
      });
      return {
        documents: page.documents.map((document) => snapshotOf(document) as StoredDocument),
        ...(page.cursor && {
          cursor: { id: page.cursor.id, values: page.cursor.values.map((value) => decodeWire(value)) },
        }),
      };
    },
    count: (query) => post('count', { query: wireQuery(query) }),
    async add(collection, data) {
      const { id } = await post<'add', { id: string }>('add', {
        collection: checkedPath(collection),
        data: encodeWire(data),
      });
      return id;
    },
    set: async (path, data, options) => commit([setWrite(path, data, options?.merge)]),
    update: async (path, data) => commit([updateWrite(path, data)]),
    delete: async (path) => commit([{ kind: 'delete', path: checkedPath(path) }]),
    async transaction(run) {
      for (let attempt = 1; ; attempt++) {
        const reads: WireRead[] = [];
        const writes: WireWrite[] = [];
        const result = await run({
          async get(path) {
            if (writes.length > 0) {
              throw new ServiceError('invalid-argument', 'A transaction reads before it writes.');
            }
            const document = await read(path);
            reads.push({ path: document.path, version: document.version });
            return snapshotOf(document);
          },
          set: (path, data, options) => void writes.push(setWrite(path, data, options?.merge)),
          update: (path, data) => void writes.push(updateWrite(path, data)),
          delete: (path) => void writes.push({ kind: 'delete', path: checkedPath(path) }),
        });
        try {
          await commit(writes, reads);
          return result;
        } catch (error) {
          if (!hasCode(error, 'aborted') || attempt === MAX_ATTEMPTS) throw error;
        }
      }
    },
  };
}
