import type { DocumentData } from '@/platform/database/Database';
import { collectionOf, collectionPattern, idsOf } from '../database/collectionPattern';
import { errorText } from '../errorText';
import type { Services } from '../Services';

interface WrittenDocument {
  /** The document ids along the path. */
  ids: string[];
  before?: DocumentData;
  after?: DocumentData;
}

/** Runs after every write to the collection, including the services' own. `collection` has "*" in place of each id. */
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
      // The write has already succeeded, so a failing reaction must not make it fail.
      log(`After writing ${path}: ${errorText(error)}`);
    }
  });
}
