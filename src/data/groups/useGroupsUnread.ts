import { useMemo } from 'react';
import type { GroupRecord } from '@/data/groups/contract/GroupRecord';
import { getUnreadGroups } from './getUnreadGroups';
import { useGroupsLastOpenedById } from './useGroupsLastOpenedById';

/** Ids of the groups with something new. */
export function useGroupsUnread(groups: readonly Pick<GroupRecord, 'id' | 'lastMessageTime'>[]): string[] {
  const lastOpened = useGroupsLastOpenedById(groups);
  return useMemo(() => (lastOpened ? getUnreadGroups(groups, lastOpened) : []), [groups, lastOpened]);
}
