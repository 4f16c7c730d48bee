import type { Cursor } from '@/platform/database/Database';

/** One cached read of the document database. It holds plain values only, so that it can be saved on the device. */
export interface FirestoreQueryResult<T> {
  data: T;
  /** Position of the page's last document; absent if the read found nothing. */
  cursor?: Cursor;
}
