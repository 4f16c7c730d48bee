import { getIDFromSearchItem } from '@/features/search/public/getIDFromSearchItem';
import type { SearchHit } from '@/platform/search/Search';
import type { SearchItem, SearchType } from './SearchItem';

/** Adds the ids of the records to the hits, and drops those that can't be shown. */
export function getSearchItems(hits: readonly SearchHit[], searchType: SearchType): SearchItem[] {
  const items: SearchItem[] = hits.map((hit) => ({
    ...hit,
    [searchType === 'people' ? 'uid' : 'id']: getIDFromSearchItem(hit),
  }));
  return items.filter(
    ({ name, isRemoved, isDeleted }) =>
      name && !(isRemoved && searchType !== 'works') && !(isDeleted && searchType !== 'groups'),
  );
}
