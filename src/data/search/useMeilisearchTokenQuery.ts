import { fiveMinuteCache } from '@/data/cache/cachePolicies';
import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import type { SearchIndex, SearchKey } from '@/data/contract/ServerFunctions';
import { getMeilisearchToken } from './getMeilisearchToken';

/** The key of the second search service, always good for five minutes. Never saved on the device. */
export const useMeilisearchTokenQuery = ({
  args: { searchIndex },
  options,
}: QueryInput<{ searchIndex: SearchIndex }, VirelQueryOptions<SearchKey>>) =>
  useVirelQuery(
    getQueryKey(['tokens', 'meilisearch'], { searchIndex }),
    () => getMeilisearchToken(searchIndex),
    { ...options, ...fiveMinuteCache },
  );
