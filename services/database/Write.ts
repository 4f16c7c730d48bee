import type { DocumentData } from '@/platform/database/Database';
import type { DocumentStore, StoreChange } from './DocumentStore';

/** A write as the access rules receive it. `ids` are the document ids along its path. */
export interface Write {
  uid: string;
  ids: readonly string[];
  before?: DocumentData;
  after?: DocumentData;
  /** Names of the fields that would change. */
  changed: readonly string[];
  store: DocumentStore;
  /** All changes that are stored or refused together with this one. */
  together: readonly StoreChange[];
}
