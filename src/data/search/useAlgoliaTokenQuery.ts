import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import type { SearchIndex, SearchKey } from '@/data/contract/ServerFunctions';
import { getAlgoliaToken } from './getAlgoliaToken';

/** The key with which one index can be searched. A key is never saved on the device. */
export const useAlgoliaTokenQuery = ({
  args: { searchIndex },
  options,
}: QueryInput<{ searchIndex: SearchIndex }, VirelQueryOptions<SearchKey>>) =>
  useVirelQuery(
    getQueryKey(['tokens', 'algolia'], { searchIndex }),
    () => getAlgoliaToken(searchIndex),
    options,
  );
