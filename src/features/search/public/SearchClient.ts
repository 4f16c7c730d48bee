import type { SearchHit } from '@/platform/search/Search';

/** Searches one index. */
export interface SearchClient {
  search(query: string, limit: number): Promise<SearchHit[]>;
}
