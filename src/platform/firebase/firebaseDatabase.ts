/*
 * Implements the app's `Database` on Firestore's lite SDK. Paths are checked and values converted
 * on the way in, and found documents become plain snapshots on the way out. Reads call the SDK
 * directly, while every write runs inside a transaction through `runOnce`. Both pass through
 * `ask`, which limits the waiting time and turns failures into `ServiceError`. Paging relies on
 * `toQuery` and the returned cursor using the same `ordersOf`.
 */
import type * as Firestore from 'firebase/firestore/lite';
import type {
  Database,
  DatabaseQuery,
  DocumentData,
  DocumentSnapshot,
  Order,
  StoredDocument,
  Transaction,
  WriteData,
} from '../database/Database';
import { checkedPath } from '../database/documentPath';
import { lazyKit } from '../lazyKit';
import { hasCode, ServiceError } from '../ServiceError';
import { withinTime } from '../withinTime';
import { type FirebaseConfig, openProject } from './openProject';
import { failAsService } from './toServiceError';
import { fromCursorValue, fromStored, toCursorValue, toStored } from './values';

async function load(config: FirebaseConfig) {
  const { firestore, project } = await openProject(config);
  return { ...firestore, database: firestore.getFirestore(project) };
}

export type DatabaseKit = typeof Firestore & { database: Firestore.Firestore };

/** With these codes nothing was stored: another write came first, or the database refuses writes for a moment. */
const REFUSED_FOR_NOW = [
  'aborted',
  'failed-precondition',
  'already-exists',
  'resource-exhausted',
  'unauthenticated',
];
const MAX_ATTEMPTS = 5;

/** The SDK itself would wait for an answer forever. */
const PATIENCE_MS = 30_000;

/** Without an explicit order, the database sorts by the field of a range filter. */
function ordersOf({ where = [], orderBy = [] }: DatabaseQuery): readonly Order[] {
  if (orderBy.length > 0) return orderBy;
  // A filter `['age', '>=', 18]` without an order gives `[['age', 'asc']]`; with equality filters
  // alone the list stays empty and only the document id sorts.
  const range = where.find(([, operator]) => ['<', '<=', '>', '>='].includes(operator));
  return range ? [[range[0], 'asc']] : [];
}

/**
 * The values in `startAfter` are matched to the orders by position, with the id last, so a cursor
 * fits only a query with the same orders. For example, `[['at', 'desc']]` sorts by `at` and then
 * by id, both descending, and the cursor holds one value and the id.
 */
function toQuery(query: DatabaseQuery, kit: DatabaseKit) {
  const { collection, where = [], limit, startAfter } = query;
  const orders = ordersOf(query);
  return kit.query(
    kit.collection(kit.database, checkedPath(collection)),
    ...where.map(([field, operator, value]) => kit.where(field, operator, value)),
    ...orders.map(([field, direction]) => kit.orderBy(field, direction)),
    // Documents with equal values need a fixed order too, so that the next page can start after the last one.
    kit.orderBy(kit.documentId(), orders.at(-1)?.[1] ?? 'asc'),
    ...(startAfter
      ? [kit.startAfter(...startAfter.values.map((value) => fromCursorValue(value, kit)), startAfter.id)]
      : []),
    ...(limit ? [kit.limit(limit)] : []),
  );
}

export function firebaseDatabase(
  config: FirebaseConfig,
  loadKit: () => Promise<DatabaseKit> = () => load(config),
): Database {
  const kit = lazyKit('Database', loadKit);
  // The time limit covers loading the SDK as well as the call. In `transaction`, it applies to
  // each attempt separately.
  const ask = <T>(call: (loaded: DatabaseKit) => Promise<T>): Promise<T> =>
    failAsService(() =>
      withinTime(kit.ask(call), PATIENCE_MS, () => {
        throw new ServiceError('unavailable', 'No answer in time.');
      }),
    );

  const snapshotOf = (found: Firestore.DocumentSnapshot, loaded: DatabaseKit): DocumentSnapshot => ({
    id: found.id,
    path: found.ref.path,
    ...(found.exists() && { data: fromStored(found.data(), loaded) as DocumentData }),
  });

  // `run` gets a wrapper that checks paths and converts data. Its writes are only queued and are
  // sent together once `run` resolves, which is why they return nothing to wait for. Firestore
  // requires all reads to come before the first write.
  const runOnce = <T>(run: (transaction: Transaction) => Promise<T>, maxAttempts: number): Promise<T> =>
    ask((loaded) => {
      const { database, doc, runTransaction } = loaded;
      const refOf = (path: string) => doc(database, checkedPath(path));
      const dataOf = (data: WriteData) => toStored(data, loaded) as DocumentData;
      return runTransaction(
        database,
        (inner) =>
          run({
            get: async (path) => snapshotOf(await inner.get(refOf(path)), loaded),
            set: (path, data, options = {}) => void inner.set(refOf(path), dataOf(data), options),
            update: (path, data) => void inner.update(refOf(path), dataOf(data)),
            delete: (path) => void inner.delete(refOf(path)),
          }),
        { maxAttempts },
      );
    });

  /** Retries here, because the SDK would also retry after a lost answer and so apply an increment twice. */
  async function transaction<T>(run: (transaction: Transaction) => Promise<T>): Promise<T> {
    // `run` may be executed up to five times, so it should have no effects outside the
    // transaction.
    for (let attempt = 1; ; attempt++) {
      try {
        return await runOnce(run, 1);
      } catch (error) {
        // The codes have lost their SDK prefix in `ask`. A timeout arrives as "unavailable", which
        // isn't in the list: the write may have been stored, so it isn't repeated.
        const isForNow = hasCode(error, ...REFUSED_FOR_NOW);
        if (!isForNow || attempt === MAX_ATTEMPTS) throw error;
      }
      // The random wait keeps competing clients from colliding again in step. Its upper bound
      // doubles: 200 ms after the first attempt, 1600 ms after the fourth; the fifth failure is
      // thrown.
      await new Promise((resolve) => setTimeout(resolve, Math.random() * 100 * 2 ** attempt));
    }
  }

  const write = (run: (transaction: Transaction) => void): Promise<void> =>
    runOnce(async (inner) => run(inner), MAX_ATTEMPTS);

  return {
    get: (path) =>
      ask(async (loaded) =>
        snapshotOf(await loaded.getDoc(loaded.doc(loaded.database, checkedPath(path))), loaded),
      ),
    query: (query) =>
      ask(async (loaded) => {
        const { docs } = await loaded.getDocs(toQuery(query, loaded));
        // An empty page has no last document and so returns no cursor. The cursor's values are
        // read from the SDK's document, before its timestamps are turned into dates.
        const last = docs.at(-1);
        return {
          documents: docs.map((found) => snapshotOf(found, loaded) as StoredDocument),
          ...(last && {
            cursor: {
              id: last.id,
              values: ordersOf(query).map(([field]) => toCursorValue(last.get(field), loaded)),
            },
          }),
        };
      }),
    count: (query) => ask(async (loaded) => (await loaded.getCount(toQuery(query, loaded))).data().count),
    async add(collection, data) {
      // The SDK makes the id on the device without a request, so it is known before the document
      // is written.
      const id = await ask(
        async ({ collection: collectionOf, database, doc }) =>
          doc(collectionOf(database, checkedPath(collection))).id,
      );
      await write((inner) => inner.set(`${collection}/${id}`, data));
      return id;
    },
    set: (path, data, options) => write((inner) => inner.set(path, data, options)),
    update: (path, data) => write((inner) => inner.update(path, data)),
    delete: (path) => write((inner) => inner.delete(path)),
    transaction,
  };
}
