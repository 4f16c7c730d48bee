import { fiveMinuteCache } from '@/data/cache/cachePolicies';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { type QueryInput, useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { makeApiCall } from '@/data/calls/makeApiCall';
import type { SearchIndex, SearchKey } from '@/data/search/contract/SearchFunctions';

type KeyInput = QueryInput<{ searchIndex: SearchIndex }, VirelQueryOptions<SearchKey>>;

async function getKey(
  functionName: 'http-getAlgoliaToken' | 'http-getMeilisearchToken',
  index: SearchIndex,
  failureText: string,
): Promise<SearchKey> {
  const { [index]: key } = await makeApiCall(functionName, { indices: [index] }, failureText);
  if (!key) throw new Error(failureText);
  return key;
}

/** The search key for one index. Keys are never saved on the device. */
export const useAlgoliaTokenQuery = ({ args: { searchIndex }, options }: KeyInput) =>
  useVirelQuery(
    getQueryKey(['tokens', 'algolia'], { searchIndex }),
    () => getKey('http-getAlgoliaToken', searchIndex, 'Unable to load algolia token'),
    options,
  );

/** The key of the second search service, which is valid for five minutes whatever the options say. */
export const useMeilisearchTokenQuery = ({ args: { searchIndex }, options }: KeyInput) =>
  useVirelQuery(
    getQueryKey(['tokens', 'meilisearch'], { searchIndex }),
    () => getKey('http-getMeilisearchToken', searchIndex, 'Unable to load meilisearch token'),
    { ...options, ...fiveMinuteCache },
  );
