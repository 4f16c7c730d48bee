import type { QueryClient, QueryFilters } from '@tanstack/react-query';
import { isDefined } from '@/format/values';
import type { QueryKey } from './getQueryKey';

type Filter = Pick<QueryFilters, 'exact'> & { queryKey: QueryKey };

interface Page<T> {
  data: T[];
}

interface Paged<T> {
  pages: Page<T>[];
  pageParams: unknown[];
}

/** Every helper writes at once and leaves entries without data as they are. */
const change = <V>(client: QueryClient, filter: Filter, update: (value: V) => V) => {
  client.setQueriesData<V>(filter, (value) => (isDefined(value) ? update(value) : undefined));
};

/** Merges the updater's fields into the cached value. */
export const updateCacheData = <V extends object>(
  client: QueryClient,
  filter: Filter,
  updater: (value: V) => Partial<V>,
): void => change<V>(client, filter, (value) => ({ ...value, ...updater(value) }));

/** Replaces the record of a cached document. */
export const updateFirestoreCachedData = <R>(
  client: QueryClient,
  filter: Filter,
  updater: (record: R) => R,
): void =>
  change<{ data?: R }>(client, filter, (value) =>
    value.data === undefined ? value : { ...value, data: updater(value.data) },
  );

export const updatePaginatedCachedData = <T>(
  client: QueryClient,
  filter: Filter,
  updater: (items: T[]) => T[],
): void =>
  change<Paged<T>>(client, filter, (value) => ({
    ...value,
    pages: value.pages.map((page) => ({ ...page, data: updater(page.data) })),
  }));

export const deleteFromPaginatedCache = <T>(
  client: QueryClient,
  filter: Filter,
  isDeleted: (item: T) => boolean,
): void => updatePaginatedCachedData<T>(client, filter, (items) => items.filter((item) => !isDeleted(item)));

export const insertIntoPaginatedCache = <T>(
  client: QueryClient,
  filter: Filter,
  item: T,
  position: 'start' | 'end' = 'start',
): void =>
  change<Paged<T>>(client, filter, (value) => {
    const place = position === 'start' ? 0 : value.pages.length - 1;
    return {
      ...value,
      pages: value.pages.map((page, index) => {
        if (index !== place) return page;
        return { ...page, data: position === 'start' ? [item, ...page.data] : [...page.data, item] };
      }),
    };
  });

/**
 * Makes the entry one page that holds the items. It counts as old from the start, so that a screen that shows it
 * also reads the list itself.
 */
export const setPaginatedCache = <T>(client: QueryClient, queryKey: QueryKey, items: T[]): void => {
  client.setQueryData<Paged<T>>(
    queryKey,
    { pages: [{ data: items }], pageParams: [undefined] },
    { updatedAt: 0 },
  );
};

interface ListedItem<T> {
  queryClient: QueryClient;
  paginatedDataQueryKey: QueryKey;
  isMatch: (item: T) => boolean;
}

/** Finds a detail page's first content in a list that is already cached. */
export function generateInitialData<T>({
  queryClient,
  paginatedDataQueryKey,
  isMatch,
}: ListedItem<T>): { data: T } | undefined {
  const found = queryClient
    .getQueryData<Paged<T>>(paginatedDataQueryKey)
    ?.pages.flatMap((page) => page.data)
    .find(isMatch);
  return found === undefined ? undefined : { data: found };
}

/** Options of a detail query that shows the list's item at once, and reads its own unless the list is fresh. */
export const startFromList = <T>(item: ListedItem<T>) => ({
  initialData: () => generateInitialData(item),
  initialDataUpdatedAt: () => item.queryClient.getQueryState(item.paginatedDataQueryKey)?.dataUpdatedAt,
});

/** Marks as old what begins with one of the keys: what is on screen is read again at once. */
export const invalidateKeys = (queryClient: QueryClient, keys: readonly QueryKey[]): void => {
  for (const queryKey of keys) void queryClient.invalidateQueries({ queryKey });
};
