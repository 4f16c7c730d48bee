import { useQuery } from '@tanstack/react-query';
import { createContext, type PropsWithChildren, useContext, useMemo, useState } from 'react';
import { track } from '@/base/tracking/track';
import type { SearchIndex } from '@/data/search/contract/SearchFunctions';
import type { SearchHit } from '@/platform/search/Search';
import type { SearchClient } from './SearchClient';

const HITS_PER_PAGE = 60;

export interface InstantSearchValue {
  hits: SearchHit[];
  isLoading: boolean;
  /** Given when the search failed. */
  onRetry?: () => unknown;
  refine(query: string): void;
  /** Reports to analytics that a hit was chosen. */
  sendClick(hit: SearchHit, eventName: string): void;
}

const InstantSearchContext = createContext<InstantSearchValue | null>(null);

/** One index, one query and its hits, for the search box and the lists below. */
export function InstantSearch({
  searchClient,
  indexName,
  children,
}: PropsWithChildren<{
  /** Without it nothing is found, but the widgets can already be used. */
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
  // a new array for each query, so that effects on the hits also run when two queries in a row find nothing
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
  if (!value) throw new Error('Search widgets stand inside InstantSearch.');
  return value;
}
