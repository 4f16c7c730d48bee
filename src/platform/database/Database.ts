import type { FieldOperation } from './fieldOperations';

/** JSON values, with a `Date` for every time. */
export type DocumentData = Record<string, unknown>;

export interface DocumentSnapshot {
  id: string;
  path: string;
  /** Absent if the document doesn't exist. */
  data?: DocumentData;
}

export type StoredDocument = DocumentSnapshot & { data: DocumentData };

type FilterOperator = '==' | 'in' | 'array-contains' | '<' | '<=' | '>' | '>=';
export type Filter = readonly [field: string, operator: FilterOperator, value: unknown];
export type Order = readonly [field: string, direction: 'asc' | 'desc'];

/** A plain value, so that it can be saved with the query cache. */
export interface Cursor {
  values: unknown[];
  id: string;
}

export interface DatabaseQuery {
  /** A path such as "users" or "users/{uid}/following". */
  collection: string;
  where?: readonly Filter[];
  orderBy?: readonly Order[];
  limit?: number;
  startAfter?: Cursor;
}

export interface QueryPage {
  documents: StoredDocument[];
  /** Position of the last document; absent on an empty page. */
  cursor?: Cursor;
}

/** A value may be a `FieldOperation` such as `serverTime()`. `undefined` is refused. */
export type WriteData = Record<string, unknown | FieldOperation>;

export interface Transaction {
  get(path: string): Promise<DocumentSnapshot>;
  set(path: string, data: WriteData, options?: { merge?: boolean }): void;
  update(path: string, data: WriteData): void;
  delete(path: string): void;
}

/** A path with an empty segment is refused with the code "invalid-argument". */
export interface Database {
  get(path: string): Promise<DocumentSnapshot>;
  query(query: DatabaseQuery): Promise<QueryPage>;
  count(query: DatabaseQuery): Promise<number>;
  /** Resolves to the new document's id. */
  add(collection: string, data: WriteData): Promise<string>;
  set(path: string, data: WriteData, options?: { merge?: boolean }): Promise<void>;
  /** Fails with "not-found" if the document doesn't exist. */
  update(path: string, data: WriteData): Promise<void>;
  delete(path: string): Promise<void>;
  /** Runs again if a document that it read has changed in the meantime. */
  transaction<T>(run: (transaction: Transaction) => Promise<T>): Promise<T>;
}
