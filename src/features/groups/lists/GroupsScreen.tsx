import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { useInviteCountQuery } from '@/data/groups/groupInvites';
import { useMyGroupsInfiniteQuery } from '@/data/groups/groupLists';
import { useGroupsUnread } from '@/data/groups/unreadGroups';
import { useMe } from '@/data/users/MeContext';
import { ProfileLoading } from '@/ui/layout/ProfileLoading';
import { NavListScreen } from '@/ui/lists/NavListScreen';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { CardGroup } from '@/ui/people/CardGroup';
import { GroupTypeSheet } from './GroupTypeSheet';
import { getLastMessage, sortMyGroups } from './sortMyGroups';

export function GroupsScreen() {
  const { uid, blocklist } = useMe().me;
  // Always stale: shows the saved list and reads it again whenever the page opens.
  const query = useMyGroupsInfiniteQuery(uid, { staleTime: 0 });
  const invites = useInviteCountQuery(uid);
  const { data: groups, ...list } = usePagedList(query);
  const unread = useGroupsUnread(groups);
  const sorted = useMemo(() => sortMyGroups(groups, unread, blocklist), [groups, unread, blocklist]);
  const [isTypeOpen, setTypeOpen] = useState(false);
  const [isPulled, setPulled] = useState(false);
  const refresh = async () => {
    setPulled(true);
    await Promise.all([query.refetch(), invites.refetch()]);
    setPulled(false);
  };
  return (
    <>
      <NavListScreen
        {...list}
        title="My Groups"
        icon="Envelope"
        iconAlertCount={invites.data?.data}
        onPressLabel={() => goTo('GroupInvites')}
        icon2="Plus"
        onPressLabel2={() => setTypeOpen(true)}
        loadingAnimation={
          query.isPending && (
            <View style={styles.loading}>
              <ProfileLoading />
            </View>
          )
        }
        data={sorted}
        extraData={unread}
        keyExtractor={({ groupId }) => groupId}
        renderItem={({ item }) => (
          <CardGroup
            width="100%"
            group={item}
            body={getLastMessage(item)}
            isUnread={unread.includes(item.id)}
            onNavGroup={() => goTo('GroupChat', { groupId: item.id })}
          />
        )}
        ItemSeparatorComponent={OKA.Space.M}
        refreshing={isPulled}
        onRefresh={refresh}
        ListEmptyComponent={groups.length > 0 ? null : undefined}
        emptyIcon="Wand"
        emptyTitle="No groups joined....yet!"
        emptyBody="Explore groups to connect with musicians who share your interests."
        emptyButtonText="Explore groups"
        emptyOnPress={() => goTo('FTEGroupsForYou')}
      />
      <GroupTypeSheet isOpen={isTypeOpen} onClose={() => setTypeOpen(false)} />
    </>
  );
}

const styles = StyleSheet.create({ loading: { width: '100%' } });
