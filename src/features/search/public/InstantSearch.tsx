import { useQuery } from '@tanstack/react-query';
import { createContext, type PropsWithChildren, useContext, useMemo, useState } from 'react';
import { track } from '@/base/tracking/track';
import type { SearchIndex } from '@/data/search/contract/SearchFunctions';
import type { SearchHit } from '@/platform/search/Search';
import type { SearchClient } from './useSearchClient';

const HITS_PER_PAGE = 60;

interface InstantSearchValue {
  hits: SearchHit[];
  isLoading: boolean;
  /** Only set after the search has failed. */
  onRetry?: () => unknown;
  refine(query: string): void;
  /** Reports to analytics that a hit was chosen. */
  sendClick(hit: SearchHit, eventName: string): void;
}

const InstantSearchContext = createContext<InstantSearchValue | null>(null);

/** Provides one query and its hits to the search box and the lists inside. */
export function InstantSearch({
  searchClient,
  indexName,
  children,
}: PropsWithChildren<{
  /** While it is missing, nothing is found, but the search box already works. */
  searchClient?: SearchClient;
  indexName: SearchIndex;
}>) {
  const [query, refine] = useState('');
  const search = useQuery({
    queryKey: ['search', indexName, query],
    queryFn: () => searchClient?.search(query, HITS_PER_PAGE) ?? [],
    enabled: searchClient !== undefined,
    placeholderData: (hits, previous) => (previous?.queryKey[1] === indexName ? hits : undefined),
  });
  const { isError, refetch } = search;
  // A new array for each query, so that effects on the hits also run when two queries in a row find nothing.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  const hits = useMemo(() => search.data ?? [], [search.data, query]);
  const value = useMemo<InstantSearchValue>(
    () => ({
      hits,
      isLoading: search.isLoading || search.isPlaceholderData,
      onRetry: isError ? () => refetch() : undefined,
      refine,
      sendClick: (hit, eventName) => track(eventName, { index: indexName, objectID: hit.objectID }),
    }),
    [hits, search.isLoading, search.isPlaceholderData, isError, refetch, indexName],
  );
  return <InstantSearchContext value={value}>{children}</InstantSearchContext>;
}

export function useInstantSearch(): InstantSearchValue {
  const value = useContext(InstantSearchContext);
  if (!value) throw new Error('useInstantSearch must be used inside InstantSearch.');
  return value;
}
