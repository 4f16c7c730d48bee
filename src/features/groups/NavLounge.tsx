import { useQueryClient } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBack, goTo } from '@/base/navigation/navigate';
import { insertIntoPaginatedCache, updateFirestoreCachedData } from '@/data/cache/cacheUpdates';
import type { GroupRecord } from '@/data/groups/contract/GroupRecord';
import { MY_GROUPS_KEY, type MyGroup } from '@/data/groups/groupLists';
import { type GroupPermissions, getGroupPermissionsKey } from '@/data/groups/groupPermissions';
import { updateGroupCacheEntries } from '@/data/groups/groupRecord';
import { useGroupUpdate } from '@/data/groups/useGroupUpdate';
import { useMe } from '@/data/users/MeContext';
import { UnreadPill } from '@/features/chat/public/UnreadPill';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { ICON_GAP } from '@/theme/touchSizes';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { ImageCover } from '@/ui/pictures/ImageCover';
import { GroupHeader } from './GroupHeader';

const GROUP_PAGES = ['chat', 'live', 'activity'] as const;
export type GroupPage = (typeof GROUP_PAGES)[number];

interface Props {
  group: GroupRecord;
  /** The signed-in user's permissions. Without them there is no button to join. */
  groupPerms?: GroupPermissions;
  /** For a group's preview instead of its chat. */
  isLarge?: boolean;
  /** Index of the oldest message that has been on screen; the newest is 0. */
  listIndex?: number;
  /** How many unread messages are further back. */
  unreadCount?: number;
  onPressUnread?: () => void;
  /** Whether the user is writing a message. */
  isOpen?: boolean;
  pageType?: GroupPage;
  setPageType?: (page: GroupPage) => void;
}

/** The header of a group's pages. */
export function NavLounge({
  group,
  groupPerms,
  isLarge,
  listIndex = 0,
  unreadCount = 0,
  onPressUnread,
  isOpen,
  pageType,
  setPageType,
}: Props) {
  const { top } = useSafeAreaInsets();
  const hasUnreadAbove = unreadCount > 0 && listIndex > 2 && !isOpen && pageType === 'chat';
  return (
    <View style={[styles.header, isLarge && styles.large, { paddingTop: top + Space.S }]}>
      <ImageCover avatarUrl={group.avatarUrl} isLarge={isLarge} />
      <View style={[styles.row, isLarge && styles.rowOfLarge]}>
        <OKA.Svg
          icon="ArrowLeft"
          onPress={() => {
            dismissKeyboard();
            goBack();
          }}
        />
        <GroupHeader group={group} isLarge={isLarge} />
        {isLarge ? (
          <View style={styles.counterweight} />
        ) : (
          <OKA.Svg
            icon="Info"
            aria-label="Group details"
            onPress={() => goTo('GroupDetail', { groupId: group.id })}
          />
        )}
      </View>
      {!isLarge && pageType && setPageType && (
        <OKA.SegControl pages={GROUP_PAGES} page={pageType} setPage={setPageType} />
      )}
      {isLarge && groupPerms && groupPerms.userType < 0 && <JoinGroup group={group} />}
      {!isLarge && hasUnreadAbove && (
        <View pointerEvents="box-none" style={styles.pillArea}>
          <UnreadPill count={`${unreadCount}${unreadCount % 25 === 0 ? '+' : ''}`} onPress={onPressUnread} />
        </View>
      )}
    </View>
  );
}

function JoinGroup({ group }: { group: GroupRecord }) {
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

const styles = StyleSheet.create({
  /** The unread pill overlaps the content below. */
  header: {
    zIndex: 1,
    paddingHorizontal: Space.M,
    paddingBottom: Space.XS,
    gap: ICON_GAP,
    backgroundColor: Colors.White,
  },
  large: {
    alignItems: 'center',
    gap: Space.M,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.XS },
  rowOfLarge: { alignSelf: 'stretch', alignItems: 'flex-start', justifyContent: 'space-between' },
  /** As wide as the back arrow, so that the group is centred. */
  counterweight: { width: 40 },
  join: { alignSelf: 'center' },
  pillArea: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: -Space.XXXXL,
    height: Space.LL,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
