import type { Cursor } from '@/platform/database/Database';

/** What is cached for one read of the document database: plain values, which survive being saved. */
export interface FirestoreQueryResult<T> {
  /** Absent when the document does not exist. */
  data: T;
  /** Place of a page's last document; absent when the read found nothing. */
  cursor?: Cursor;
}
