import type { DocumentData } from '@/platform/database/Database';
import { collectionOf, collectionPattern, idsOf } from '../database/collectionPattern';
import { errorText } from '../errorText';
import type { Services } from '../Services';

interface WrittenDocument {
  /** The ids along the document's path. */
  ids: string[];
  before?: DocumentData;
  after?: DocumentData;
}

/** Runs after each write of a document in the collection, the services' own included; "users/*" patterns as for the rights. */
export function onWritten(
  { store, log }: Pick<Services, 'store' | 'log'>,
  collection: string,
  reaction: (written: WrittenDocument) => void,
): void {
  store.watch(({ path, before, after }) => {
    if (collectionPattern(collectionOf(path)) !== collection) return;
    try {
      reaction({ ids: idsOf(path), ...(before && { before }), ...(after && { after }) });
    } catch (error) {
      // The write itself is done: a failing reaction must not fail it.
      log(`After writing ${path}: ${errorText(error)}`);
    }
  });
}
