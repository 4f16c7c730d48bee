/*
 * Answers the database requests of clients, from single reads to transactions. Sent values are
 * decoded before they are used, the access rules then decide, and documents are encoded again on
 * the way out, along with the version that a later commit can name. Both ways of writing end in
 * `commit`, which checks every planned change before it stores the first one, so a single refusal
 * leaves the store as it was.
 */
import type { DatabaseQuery, StoredDocument, WriteData } from '@/platform/database/Database';
import { type FieldOperation, isFieldOperation, toFieldOperation } from '@/platform/database/fieldOperations';
import type { DatabaseRequests, WireWrite } from '@/platform/local/protocol';
import { decodeWire, encodeWire } from '@/platform/local/wire';
import { ServiceError } from '@/platform/ServiceError';
import type { PostHandler } from '../http/Call';
import { dispatch } from '../http/dispatch';
import { readRequest } from '../http/readRequest';
import type { Services } from '../Services';
import { makeId, type StoreChange, type StoreWrite } from './DocumentStore';
import { hasFewValues, isData, OPERATIONS, REQUESTS } from './requestFields';
import { checkWrite, queryDocuments, readDocument } from './rights';

/**
 * The name comes from the client, so only the table's own keys count: "toString" would otherwise
 * find an inherited function. The table doesn't list `operation` itself, so it is added back after
 * the other fields are read.
 */
function readOperation(sent: FieldOperation): FieldOperation {
  const { operation } = sent;
  if (!Object.hasOwn(OPERATIONS, operation)) throw new ServiceError('invalid-argument', 'No such operation.');
  return toFieldOperation({ ...readRequest(sent, OPERATIONS[operation]), operation } as FieldOperation);
}

/**
 * An operation such as an increment can stand for a field, but not for the whole document.
 */
function decodeData(sent: unknown): WriteData {
  const data = decodeWire(sent, readOperation);
  if (isData(data) && !isFieldOperation(data)) return data;
  throw new ServiceError('invalid-argument', 'A document is a map, with a limited number of fields.');
}

export const decodeWrite = (write: WireWrite): StoreWrite =>
  write.kind === 'delete' ? write : { ...write, data: decodeData(write.data) };

/**
 * Only the values of filters and of the cursor are encoded on the wire. Parts that the query lacks
 * stay absent.
 */
const decodeQuery = (query: DatabaseQuery): DatabaseQuery => ({
  ...query,
  ...(query.where && {
    where: query.where.map(([field, operator, value]) => [field, operator, decodeWire(value)]),
  }),
  ...(query.startAfter && {
    startAfter: { ...query.startAfter, values: query.startAfter.values.map((value) => decodeWire(value)) },
  }),
});

/** The hosted database's limit. */
const MOST_BYTES = 1_048_576;
/**
 * Checks the document as it would be stored, since small updates add up: two new plain fields on a
 * document with 9,999 values exceed the limit of 10,000. The size is counted in bytes, because a
 * string's length is smaller for text outside ASCII. Deletes always pass.
 */
function checkSize({ path, after }: StoreChange): void {
  if (!after || (hasFewValues(after) && Buffer.byteLength(JSON.stringify(after)) <= MOST_BYTES)) return;
  throw new ServiceError('invalid-argument', `This document would be too large: ${path}`);
}

/** Far above the app's longest lists. Sending everything that one person can store would block the services. */
const MOST_FOUND = 10_000_000;

/** The database as clients reach it: with access checks, and with the faults that tests have set. */
export function databaseRequests({ control, store }: Services): PostHandler {
  const read = <T>(path: string, run: () => T) => control.faults.around(`read ${path}`, run);

  // Adds up the encoded lengths on the way and stops at the document that exceeds the limit, so
  // the rest is never encoded.
  const encodeFound = (documents: readonly StoredDocument[]) => {
    let length = 0;
    return documents.map(({ path, data: stored }) => {
      const data = encodeWire(stored);
      length += JSON.stringify(data).length;
      if (length > MOST_FOUND) throw new ServiceError('invalid-argument', 'Read so much in several pages.');
      return { path, version: store.version(path), data };
    });
  };

  const commit = (
    uid: string | null,
    writes: readonly StoreWrite[],
    reads: DatabaseRequests['commit']['reads'],
  ) => {
    // Otherwise the answer would tell whether somebody else's document exists.
    for (const { path } of reads) readDocument(store, uid, path);
    // If the client has read version 7 and the store has 9 by now, the client's writes rest on old
    // data. Nothing has been stored at this point, and since nothing here waits, no other write
    // can come between this check and `store`.
    if (reads.some(({ path, version }) => store.version(path) !== version)) {
      throw new ServiceError('aborted', 'A document changed during the transaction.');
    }
    const changes = store.plan(writes);
    // Each check also gets the whole batch, since an invite code is only allowed together with a
    // change of its author's document. The store still has the old state here.
    for (const change of changes) {
      checkSize(change);
      checkWrite(store, uid, change, changes);
    }
    store.store(changes);
  };

  return dispatch<DatabaseRequests>(
    {
      get: ({ path }, { uid }) =>
        read(path, () => {
          // A missing document that the user may read is answered with version 0 and no `data`.
          const data = readDocument(store, uid, path);
          return { path, version: store.version(path), ...(data && { data: encodeWire(data) }) };
        }),

      query: ({ query }, { uid }) =>
        read(query.collection, () => {
          const { documents, cursor } = queryDocuments(store, uid, decodeQuery(query));
          return {
            documents: encodeFound(documents),
            ...(cursor && { cursor: { ...cursor, values: cursor.values.map(encodeWire) } }),
          };
        }),

      // Needs the same rights as the list itself. The documents aren't encoded, so `MOST_FOUND`
      // doesn't apply.
      count: ({ query }, { uid }) =>
        read(query.collection, () => queryDocuments(store, uid, decodeQuery(query)).documents.length),

      add({ collection, data }, { uid }) {
        const id = makeId();
        const write: StoreWrite = { kind: 'set', path: `${collection}/${id}`, data: decodeData(data) };
        return control.faults.around(`write ${collection}`, () => {
          commit(uid, [write], []);
          return { id };
        });
      },

      // Named after the first write only. A commit may also consist of reads alone, and then the
      // path is empty.
      commit: ({ reads, writes }, { uid }) =>
        control.faults.around(`write ${writes[0]?.path ?? ''}`, () =>
          commit(uid, writes.map(decodeWrite), reads),
        ),
    },
    REQUESTS,
  );
}
