import type { DocumentData } from '@/platform/database/Database';
import type { DocumentStore, StoreChange } from './DocumentStore';

/** One write as a rule sees it; `ids` are the ids along the path. */
export interface Write {
  uid: string;
  ids: readonly string[];
  before?: DocumentData;
  after?: DocumentData;
  /** Names of the fields that would change. */
  changed: readonly string[];
  store: DocumentStore;
  /** All that is stored or refused together with it. */
  together: readonly StoreChange[];
}
