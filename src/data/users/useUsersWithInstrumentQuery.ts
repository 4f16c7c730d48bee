import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import {
  type FirestoreInfiniteQueryOptions,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import { toUidRow } from '@/data/calls/toUidRow';
import { LIMIT } from '@/data/contract/LIMIT';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { usersWithInstrument } from './usersWithInstrument';

export const useUsersWithInstrumentQuery = ({
  args: { instrument },
  options,
}: QueryInput<{ instrument: string }, FirestoreInfiniteQueryOptions<PublicUser>>) =>
  useFirestoreInfiniteQuery<PublicUser>(
    getQueryKey(['users', 'withInstrument'], { instrument }),
    () => ({ ...usersWithInstrument(instrument), limit: LIMIT.M }),
    { ...options, converter: toUidRow },
  );
