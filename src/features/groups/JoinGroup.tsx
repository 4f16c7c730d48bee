import { useQueryClient } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { insertIntoPaginatedCache, updateFirestoreCachedData } from '@/data/cache/cacheUpdates';
import type { GroupRecord } from '@/data/groups/contract/GroupRecord';
import { MY_GROUPS_KEY, type MyGroup } from '@/data/groups/groupLists';
import { type GroupPermissions, getGroupPermissionsKey } from '@/data/groups/groupPermissions';
import { updateGroupCacheEntries } from '@/data/groups/groupRecord';
import { useGroupUpdate } from '@/data/groups/useGroupUpdate';
import { useMe } from '@/data/users/MeContext';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';

/** The button that joins a public group. Private groups only admit invited users. */
export function JoinGroup({ group }: { group: GroupRecord }) {
  const onJoin = useJoinGroup(group);
  if (!group.isPublic) {
    return (
      <OKA.Text.Desc1 center color="Pebble">
        Ask an admin of the group for an invitation.
      </OKA.Text.Desc1>
    );
  }
  return (
    <OKA.Button.Primary isSmall onPress={onJoin} buttonStyle={styles.join}>
      Join group
    </OKA.Button.Primary>
  );
}

function useJoinGroup(group: GroupRecord) {
  const queryClient = useQueryClient();
  const { uid } = useMe().me;
  const { onGroupInvite } = useGroupUpdate();
  const { onShowToast, onShowError } = useToasts();

  return async () => {
    const outcome = await onGroupInvite(group, uid);
    if (outcome !== 'written') {
      onShowError(outcome.error);
      return;
    }
    updateFirestoreCachedData<GroupPermissions>(
      queryClient,
      { queryKey: getGroupPermissionsKey(group.id, uid), exact: true },
      (permissions) => ({ ...permissions, isMember: true, isAdmin: false, userType: 0 }),
    );
    const memberCount = group.memberCount + 1;
    updateGroupCacheEntries({ queryClient, groupId: group.id, group: { memberCount } });
    const row: MyGroup = { ...group, memberCount, groupId: group.id, isAdmin: false, isStar: false };
    insertIntoPaginatedCache(queryClient, { queryKey: MY_GROUPS_KEY, exact: true }, row);
    onShowToast('Group joined');
  };
}

const styles = StyleSheet.create({ join: { alignSelf: 'center' } });
