import { DB_USERS } from '@/app/base/collections';
import type { DatabaseQuery } from '@/platform/database/Database';

const MIN_FRIENDS = 3;

/** People who play the instrument and have found some company. */
export const usersWithInstrument = (instrument: string): DatabaseQuery => ({
  collection: DB_USERS,
  where: [
    ['studioMedia', 'array-contains', instrument],
    ['friendCount', '>', MIN_FRIENDS],
  ],
});
