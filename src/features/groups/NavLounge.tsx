import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBack, goTo } from '@/base/navigation/navigate';
import type { GroupRecord } from '@/data/groups/contract/GroupRecord';
import type { GroupPermissions } from '@/data/groups/groupPermissions';
import { UnreadPill } from '@/features/chat/public/UnreadPill';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { ICON_GAP } from '@/theme/touchSizes';
import { OKA } from '@/ui/OKA';
import { ImageCover } from '@/ui/pictures/ImageCover';
import { GroupHeader } from './GroupHeader';
import { JoinGroup } from './JoinGroup';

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
