import { getQueryKey } from '@/data/cache/getQueryKey';

/** One entry for whoever is signed in: its reader accepts only a record of the signed-in uid. */
export const CURRENT_USER_KEY = getQueryKey(['users', 'currentUser']);
