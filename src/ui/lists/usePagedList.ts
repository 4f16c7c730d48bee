import type { UseInfiniteQueryResult } from '@tanstack/react-query';
import { useFlattenPages } from '@/data/cache/flattenPages';

interface Pages<Row> {
  pages: { data: Row[] }[];
}

/** What a list must know of the pages it shows: `<OKA.List {...usePagedList(query)} renderItem={…} />`. */
export function usePagedList<Row>(query: UseInfiniteQueryResult<Pages<Row>, Error>) {
  const { data, isPending, isFetching, isLoadingError, isFetchNextPageError, hasNextPage } = query;
  const rows = useFlattenPages(data);
  const hasStopped = isFetchNextPageError && !isFetching;
  return {
    data: rows,
    isEnded: !isPending && !hasNextPage && !(isFetching && rows.length === 0),
    onEndReached: () => {
      if (hasNextPage && !isFetching && !hasStopped) void query.fetchNextPage();
    },
    onRetry: isLoadingError ? () => query.refetch() : hasStopped ? () => query.fetchNextPage() : undefined,
  };
}
