/*
 * Keeps documents in memory, grouped by collection path, and gives every stored state a version
 * number. A write takes two steps: `plan` works out the state before and after each write without
 * touching the maps, and `store` puts those results in place and then tells the listeners. `write`
 * does both at once. A caller that has to check the changes first calls the two itself and must
 * let no other write in between, since `store` doesn't compare the planned `before` with what is
 * there now.
 */
import { randomBytes } from 'node:crypto';
import type {
  DatabaseQuery,
  DocumentData,
  QueryPage,
  StoredDocument,
  WriteData,
} from '@/platform/database/Database';
import { documentPath } from '@/platform/database/documentPath';
import { ServiceError } from '@/platform/ServiceError';
import type { Clock } from '../Clock';
import { MOST_LEVELS, mergeData, setData, updateData } from './applyWrite';
import { runQuery } from './runQuery';

export type StoreWrite =
  | { kind: 'set'; path: string; data: WriteData; merge?: boolean }
  | { kind: 'update'; path: string; data: WriteData }
  | { kind: 'delete'; path: string };

export interface StoreChange {
  path: string;
  before?: DocumentData;
  after?: DocumentData;
}

export type Known<T extends object> = Omit<StoredDocument, 'data'> & { data: Readonly<T> };

interface Entry extends StoredDocument {
  version: number;
}

const ID_LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

/**
 * Each random byte picks one of the 62 letters by its remainder: byte 64 gives index 2, which is
 * "C".
 */
export const makeId = (): string =>
  [...randomBytes(20)].map((byte) => ID_LETTERS[byte % ID_LETTERS.length]).join('');

/**
 * Splits at the last slash: "a/1/b/2" is the document "2" in the collection "a/1/b". An odd number
 * of segments names a collection, so it is refused.
 */
function splitPath(path: string): { collection: string; id: string } {
  const segments = path.split('/');
  documentPath(...segments);
  if (segments.length % 2 === 1) throw new ServiceError('invalid-argument', `Not a document: ${path}`);
  return { collection: segments.slice(0, -1).join('/'), id: segments.at(-1) ?? '' };
}

/** Whether objects and arrays are nested more than this many levels deep. */
const isDeeperThan = (levels: number, value: unknown): boolean =>
  typeof value === 'object' &&
  value !== null &&
  (levels === 0 || Object.values(value).some((inner) => isDeeperThan(levels - 1, inner)));

/** All documents, in memory. Stored documents are replaced and never mutated, so that readers can hold on to them. */
export class DocumentStore {
  private readonly clock: Clock;
  /**
   * Keyed by the full collection path, then by document id. A collection without documents has no
   * entry.
   */
  private collections = new Map<string, Map<string, Entry>>();
  /**
   * Counts up across all documents, and `load` doesn't reset it. So a document that was deleted
   * and written again never gets back a version that somebody has read before.
   */
  private lastVersion = 0;
  private readonly listeners = new Set<(change: StoreChange) => void>();
  private readonly loadListeners = new Set<() => void>();

  constructor(clock: Clock) {
    this.clock = clock;
  }

  watch(listener: (change: StoreChange) => void): void {
    this.listeners.add(listener);
  }

  /** Calls the listener after `load` has replaced everything. */
  watchLoads(listener: () => void): void {
    this.loadListeners.add(listener);
  }

  /** `T` is the type that the caller expects. It isn't checked. */
  get<T extends object = DocumentData>(path: string): Readonly<T> | undefined {
    return this.entry(path)?.data as Readonly<T> | undefined;
  }

  /**
   * Stored versions start at 1, so 0 means that there is no such document. A transaction can
   * thereby also depend on a document being absent.
   */
  version(path: string): number {
    return this.entry(path)?.version ?? 0;
  }

  /**
   * Returns a new array, so the caller may write to the same collection while going through it.
   */
  all<T extends object = DocumentData>(collection: string): Known<T>[] {
    return [...(this.collections.get(collection)?.values() ?? [])] as Known<object>[] as Known<T>[];
  }

  find<T extends object = DocumentData>(query: DatabaseQuery): Known<T>[] {
    return this.query(query).documents as Known<object>[] as Known<T>[];
  }

  query(query: DatabaseQuery): QueryPage {
    documentPath(...query.collection.split('/'));
    return runQuery(this.collections.get(query.collection)?.values() ?? [], query);
  }

  add(collection: string, data: WriteData): string {
    const id = makeId();
    this.set(`${collection}/${id}`, data);
    return id;
  }

  set(path: string, data: WriteData, options?: { merge?: boolean }): void {
    this.write([{ kind: 'set', path, data, ...options }]);
  }

  update(path: string, data: WriteData): void {
    this.write([{ kind: 'update', path, data }]);
  }

  delete(path: string): void {
    this.write([{ kind: 'delete', path }]);
  }

  /** Returns the changes that the writes would make, without storing them. */
  plan(writes: readonly StoreWrite[]): StoreChange[] {
    // Later writes to a path build on earlier ones: after a set of {n: 1}, an increment of `n` by
    // 2 gives 3. A planned delete is kept as undefined, hence the test with `has`: otherwise the
    // next write would see the stored document again.
    const planned = new Map<string, DocumentData | undefined>();
    // Read once, so that all server times in one batch are equal.
    const now = this.clock.date();
    return writes.map((write) => {
      const { path } = write;
      const before = planned.has(path) ? planned.get(path) : this.get(path);
      const after = this.apply(write, before, now);
      // Tests the result, because a merge or a dotted name can add levels to what is stored. The
      // document itself is the first level.
      if (isDeeperThan(MOST_LEVELS, after)) {
        throw new ServiceError('invalid-argument', `Nested too deeply: ${path}`);
      }
      planned.set(path, after);
      // A new document has no `before` and a deleted one has no `after`. The keys are left out,
      // not set to undefined.
      return { path, ...(before && { before }), ...(after && { after }) };
    });
  }

  /** Stores all of the writes, or none if one of them is refused. */
  write(writes: readonly StoreWrite[]): void {
    this.store(this.plan(writes));
  }

  /**
   * Expects the results of `plan` and stores them in order, so the last change to a path wins.
   * Each stored state takes its own version.
   */
  store(changes: readonly StoreChange[]): void {
    for (const { path, after } of changes) {
      const { collection, id } = splitPath(path);
      if (after) {
        let documents = this.collections.get(collection);
        if (!documents) {
          documents = new Map();
          this.collections.set(collection, documents);
        }
        documents.set(id, { id, path, data: after, version: ++this.lastVersion });
      } else {
        const documents = this.collections.get(collection);
        documents?.delete(id);
        if (documents?.size === 0) this.collections.delete(collection);
      }
    }
    // Runs after all changes are in place, so that a listener sees the whole batch. A listener may
    // write to the store itself, and those changes are then announced before the rest of these.
    for (const change of changes) {
      for (const listener of this.listeners) listener(change);
    }
  }

  /** Writes during the iteration may or may not show in it. */
  *documents(): Generator<StoredDocument, void> {
    for (const collection of this.collections.values()) yield* collection.values();
  }

  /**
   * The record is new, but its data objects are the stored ones, so they mustn't be mutated.
   */
  dump(): Record<string, DocumentData> {
    const documents: Record<string, DocumentData> = {};
    for (const { path, data } of this.documents()) documents[path] = data;
    return documents;
  }

  /** Replaces all documents. Write listeners aren't called, since nothing new has happened. */
  load(documents: Record<string, DocumentData>): void {
    this.collections = new Map();
    for (const [path, data] of Object.entries(documents)) {
      const { collection, id } = splitPath(path);
      const entries = this.collections.get(collection) ?? new Map<string, Entry>();
      this.collections.set(collection, entries);
      entries.set(id, { id, path, data, version: ++this.lastVersion });
    }
    for (const listener of this.loadListeners) listener();
  }

  private entry(path: string): Entry | undefined {
    const { collection, id } = splitPath(path);
    return this.collections.get(collection)?.get(id);
  }

  /**
   * Undefined means that the document is gone afterwards. A merge into a missing document starts
   * from an empty one, while an update needs a document that exists.
   */
  private apply(write: StoreWrite, before: DocumentData | undefined, now: Date): DocumentData | undefined {
    switch (write.kind) {
      case 'delete':
        return undefined;
      case 'set':
        return write.merge ? mergeData(before ?? {}, write.data, now) : setData(write.data, now);
      case 'update':
        if (!before) throw new ServiceError('not-found', `No document to update: ${write.path}`);
        return updateData(before, write.data, now);
    }
  }
}
