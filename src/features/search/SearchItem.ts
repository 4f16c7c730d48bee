import type { SearchHit } from '@/platform/search/Search';

export type SearchType = 'people' | 'groups' | 'works';

/** A hit with the id of its record: `uid` for people, `id` for the others. */
export interface SearchItem extends SearchHit {
  uid?: string;
  id?: string;
}
