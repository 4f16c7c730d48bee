import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useFirestoreListSizeQuery } from '@/data/cache/useFirestoreListSizeQuery';
import type { VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { usersWithInstrument } from './usersWithInstrument';

export const useUserCountWithInstumentQuery = ({
  args: { instrument },
  options,
}: QueryInput<{ instrument: string }, VirelQueryOptions<{ data: number }>>) =>
  useFirestoreListSizeQuery(
    getQueryKey(['users', 'withInstrumentCount'], { instrument }),
    () => usersWithInstrument(instrument),
    options,
  );
