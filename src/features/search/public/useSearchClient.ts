import { useMemo } from 'react';
import { FeatureFlagKey } from '@/base/flags/FeatureFlagKey';
import { useFeatureFlagEnabled } from '@/base/flags/useFeatureFlag';
import { services } from '@/base/services';
import type { SearchIndex } from '@/data/search/contract/SearchFunctions';
import { useAlgoliaTokenQuery, useMeilisearchTokenQuery } from '@/data/search/searchKeys';
import type { SearchHit } from '@/platform/search/Search';

/** Searches one index. */
export interface SearchClient {
  search(query: string, limit: number): Promise<SearchHit[]>;
}

/** The client is undefined until its key has arrived. */
export function useSearchClient({ searchIndex }: { searchIndex: SearchIndex }): {
  searchClient?: SearchClient;
  /** Only set after the key has failed to load. */
  onRetry?: () => unknown;
} {
  const isMeilisearchOn = useFeatureFlagEnabled(FeatureFlagKey.SearchSongsUsingMeilisearch);
  const isMeilisearch = isMeilisearchOn && searchIndex === 'songs';
  const args = { searchIndex };
  const meilisearch = useMeilisearchTokenQuery({ args, options: { enabled: isMeilisearch } });
  const algolia = useAlgoliaTokenQuery({ args, options: { enabled: !isMeilisearch } });
  const { data, isError, refetch } = isMeilisearch ? meilisearch : algolia;
  const key = data?.token;
  const searchClient = useMemo<SearchClient | undefined>(
    () =>
      key
        ? {
            search: (query, limit) =>
              services().search.search({
                engine: isMeilisearch ? 'meilisearch' : 'algolia',
                index: searchIndex,
                key,
                query,
                limit,
              }),
          }
        : undefined,
    [isMeilisearch, key, searchIndex],
  );
  return { searchClient, onRetry: isError && !searchClient ? () => refetch() : undefined };
}
