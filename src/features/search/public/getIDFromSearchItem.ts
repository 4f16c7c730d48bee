import type { SearchHit } from '@/platform/search/Search';

/** The id of the record that was found. */
export const getIDFromSearchItem = ({
  _firestore_id,
  objectID,
}: Pick<SearchHit, '_firestore_id' | 'objectID'>): string => _firestore_id ?? objectID;

export const isSearchResult = (value: unknown): value is SearchHit =>
  typeof value === 'object' && value !== null && ('_firestore_id' in value || 'objectID' in value);
