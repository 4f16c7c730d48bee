import type { Cursor } from '@/platform/database/Database';

/** What is cached for one read of the document database. */
export interface FirestoreQueryResult<T> {
  /** Absent when the document does not exist. */
  data: T;
  snapshot?: ReadSnapshot;
}

/** The read itself, as plain values that survive being saved. */
export interface ReadSnapshot {
  isEmpty: boolean;
  /** Place of a page's last document. */
  cursor?: Cursor;
}
