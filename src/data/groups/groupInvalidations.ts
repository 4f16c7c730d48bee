import type { QueryClient } from '@tanstack/react-query';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { getGroupPermissionsKey, MY_GROUP_INVITES_KEY, MY_GROUPS_KEY } from './groupKeys';

/** The signed-in user's own list. */
export const invalidateGroupLists = (queryClient: QueryClient): void =>
  void queryClient.invalidateQueries({ queryKey: MY_GROUPS_KEY });

// Reset, not removed: a page that shows a removed entry would stay on its old value.
export const invalidateGroupInvitesLists = (queryClient: QueryClient): void =>
  void queryClient.resetQueries({ queryKey: MY_GROUP_INVITES_KEY });

export const invalidateGroupPerms = (queryClient: QueryClient, userId: string, groupId: string): void =>
  void queryClient.resetQueries({ queryKey: getGroupPermissionsKey(groupId, userId) });

export const invalidateGroupStudios = (queryClient: QueryClient, groupId: string): void =>
  void queryClient.invalidateQueries({ queryKey: getQueryKey(['groups', 'studios'], { groupId }) });
