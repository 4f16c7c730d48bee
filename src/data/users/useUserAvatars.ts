import { isDefined } from '@/data/format/isDefined';
import { useUsersQuery } from './useUsersQuery';

/** The pictures of the first of these users who have one. */
export const useUserAvatars = (userIds: readonly string[], count: number): string[] =>
  Object.values(useUsersQuery({ userIds }))
    .map((user) => user?.avatarUrl)
    .filter(isDefined)
    .slice(0, count);
