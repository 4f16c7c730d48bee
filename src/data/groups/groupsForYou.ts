import { services } from '@/base/services';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { useVirelQuery } from '@/data/cache/useVirelQuery';
import { LIMIT } from '@/data/contract/LIMIT';
import type { Filter } from '@/platform/database/Database';
import type { PublicGroup } from './groupLists';
import { readPerson } from './groupMembers';
import { fillGroups } from './groupsById';

/** `isMember`: the user was already in this group when the page opened. */
export type GroupForYou = PublicGroup & { isMember: boolean };

const findNewest = async (...where: readonly Filter[]): Promise<string[]> => {
  const { documents } = await services().database.query({
    collection: 'groups',
    where: [['isPublic', '==', true], ...where],
    orderBy: [['timeCreated', 'desc']],
    limit: LIMIT.S,
  });
  return documents.map(({ id }) => id);
};

/** Public groups to join: first those of the user's instrument, then the newest. */
async function readGroupsForYou(userId: string, instrument: string): Promise<GroupForYou[]> {
  const found = await Promise.all([findNewest(['instruments', 'array-contains', instrument]), findNewest()]);
  const groupIds = [...new Set(found.flat())].slice(0, LIMIT.S);
  const rows = groupIds.map(async (groupId) => ({
    groupId,
    isMember: (await readPerson(groupId, 'group_members', userId)) !== undefined,
  }));
  return fillGroups(await Promise.all(rows));
}

/** Read once whenever the page opens, so that the groups keep their places while the user joins some. */
export const useGroupsForYouQuery = (userId: string, instrument: string) =>
  useVirelQuery(
    getQueryKey(['groups', 'forYou'], { userId, instrument }),
    () => readGroupsForYou(userId, instrument),
    { staleTime: Number.POSITIVE_INFINITY, gcTime: 0 },
  );
