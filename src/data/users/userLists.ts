import type { QueryClient } from '@tanstack/react-query';
import { DB_USERS, DB_USERS_PUBLIC } from '@/base/collections';
import { invalidateKeys } from '@/data/cache/cacheUpdates';
import { getQueryKey } from '@/data/cache/getQueryKey';
import {
  type FirestoreInfiniteQueryOptions,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import {
  type FirestoreQueryResult,
  useFirestoreListSizeQuery,
  useFirestoreQuery,
} from '@/data/cache/useFirestoreQuery';
import type { QueryInput, VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { LIMIT } from '@/data/contract/LIMIT';
import type { Stored } from '@/data/contract/storedValues';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import type { DatabaseQuery } from '@/platform/database/Database';
import { documentPath } from '@/platform/database/documentPath';
import { fillUsers, readPeople } from './usersById';

type InvitedUser = PublicUser & { timeCreated: Date };

/** The people who have joined through the user's invitations. */
export const useInvitedUsersQuery = ({
  args: { userId },
  options,
}: QueryInput<{ userId: string }, FirestoreInfiniteQueryOptions<InvitedUser>>) =>
  useFirestoreInfiniteQuery<InvitedUser>(
    getQueryKey(['users', 'invited'], { userId }),
    () => ({ collection: documentPath(DB_USERS, userId, 'invited'), limit: LIMIT.S }),
    (documents) =>
      fillUsers(
        documents.map(({ data, id }) => ({
          uid: id,
          timeCreated: (data as Stored<InvitedUser>).timeCreated ?? new Date(),
        })),
      ),
    options,
  );

/** Whether this person has joined through one of the user's invitations. */
export const useHasInvitedQuery = ({
  args: { userId, otherId },
  options,
}: QueryInput<{ userId: string; otherId: string }, VirelQueryOptions<FirestoreQueryResult<boolean>>>) =>
  useFirestoreQuery<boolean>(
    getQueryKey(['users', 'hasInvited'], { userId, otherId }),
    () => documentPath(DB_USERS, userId, 'invited', otherId),
    // An old "no" would hide the news that the person has joined since.
    { gcTime: 0, ...options, converter: (fields) => fields !== undefined },
  );

type LookupType = 'featured' | 'recent';

const QUERIES: Record<LookupType, DatabaseQuery> = {
  featured: { collection: DB_USERS_PUBLIC, where: [['isFeatured', '==', true]] },
  recent: { collection: DB_USERS_PUBLIC, orderBy: [['createdAt', 'desc']] },
};

export const useUsersExploreInfiniteQuery = ({
  args: { lookupType, limit = LIMIT.M },
  options,
}: QueryInput<{ lookupType: LookupType; limit?: number }, FirestoreInfiniteQueryOptions<PublicUser>>) =>
  useFirestoreInfiniteQuery<PublicUser>(
    getQueryKey(['users', 'usersList'], { lookupType }),
    () => ({ ...QUERIES[lookupType], limit }),
    readPeople,
    options,
  );

const MIN_FRIENDS = 3;

/** Players of the instrument who already have some friends. */
const usersWithInstrument = (instrument: string): DatabaseQuery => ({
  collection: DB_USERS_PUBLIC,
  where: [
    ['studioMedia', 'array-contains', instrument],
    ['friendCount', '>', MIN_FRIENDS],
  ],
});

export const useUsersWithInstrumentQuery = ({
  args: { instrument },
  options,
}: QueryInput<{ instrument: string }, FirestoreInfiniteQueryOptions<PublicUser>>) =>
  useFirestoreInfiniteQuery<PublicUser>(
    getQueryKey(['users', 'withInstrument'], { instrument }),
    () => ({ ...usersWithInstrument(instrument), limit: LIMIT.M }),
    readPeople,
    options,
  );

export const useUserCountWithInstumentQuery = ({
  args: { instrument },
  options,
}: QueryInput<{ instrument: string }, VirelQueryOptions<{ data: number }>>) =>
  useFirestoreListSizeQuery(
    getQueryKey(['users', 'withInstrumentCount'], { instrument }),
    () => usersWithInstrument(instrument),
    options,
  );

export const invalidateUsersExplore = (queryClient: QueryClient): void =>
  invalidateKeys(queryClient, [
    getQueryKey(['users', 'usersList']),
    getQueryKey(['users', 'withInstrumentCount']),
  ]);
