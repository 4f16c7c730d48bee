import { getQueryKey } from '@/data/cache/getQueryKey';

/** The entry of one user's public record, filled by whoever has looked the user up. */
export const getUserKey = (userId: string) => getQueryKey(['users', 'user'], { userId });
