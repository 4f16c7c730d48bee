import type { QueryClient } from '@tanstack/react-query';
import { type ArrayPage, getUserWithResult, queryToArray } from '@/data/cache/ArrayPage';
import { LIMIT } from '@/data/contract/LIMIT';
import { type LeagueMemberRecord, leagueMemberConverter } from '@/data/progress/contract/LeagueMemberRecord';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { updateFollowStats } from '@/data/users/updateFollowStats';
import { documentPath } from '@/platform/database/documentPath';

export type LeagueMember = LeagueMemberRecord & PublicUser;

/** The first members of a league set, best first. A new user is in no set yet. */
export async function fetchLeagueMembers(
  queryClient: QueryClient,
  rank: number,
  setId: string,
): Promise<ArrayPage<LeagueMember>> {
  if (!setId) return { _array: [], _isEnded: true };
  const page = await queryToArray(
    {
      collection: documentPath('ranks', String(rank), 'sets', setId, 'set_users'),
      orderBy: [['progressXp', 'desc']],
    },
    null,
    ({ data, id }) => leagueMemberConverter(data, id),
    LIMIT.L,
  );
  const members = await getUserWithResult(page);
  updateFollowStats(queryClient, members._array);
  return members;
}
