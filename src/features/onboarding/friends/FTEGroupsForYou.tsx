import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goTo } from '@/base/navigation/navigate';
import { TRK_ONBOARD } from '@/base/tracking/events';
import { track } from '@/base/tracking/track';
import { useScreenViewed } from '@/base/tracking/useScreenViewed';
import { invalidateGroupPerms } from '@/data/groups/groupPermissions';
import { type GroupForYou, useGroupsForYouQuery } from '@/data/groups/groupsForYou';
import { useGroupUpdate } from '@/data/groups/useGroupUpdate';
import { useMe } from '@/data/users/MeContext';
import { formatPluralString } from '@/format/numbers';
import { Space } from '@/theme/Space';
import { LoadingList } from '@/ui/lists/LoadingList';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { AvatarIcon } from '@/ui/people/AvatarIcon';
import { StickyGradient } from './StickyGradient';

/** Part of the first-time experience (FTE): suggests public groups. */
export function FTEGroupsForYou() {
  useScreenViewed(TRK_ONBOARD.FTEGroupsRec);
  const { top } = useSafeAreaInsets();
  const { uid, studioMedia } = useMe().me;
  const query = useGroupsForYouQuery(uid, studioMedia[0] ?? 'music');
  const groups = query.data ?? [];
  const offered = groups.filter(({ isMember }) => !isMember);
  const { joined, toggle } = useJoinedGroups();
  const isJoined = ({ id }: { id: string }) => joined.includes(id);

  const joinAll = () => {
    track(TRK_ONBOARD.FTEGroupsRecJoinedAll);
    return Promise.all(offered.filter((group) => !isJoined(group)).map((group) => toggle(group, true)));
  };
  const goOn = () => {
    const count = offered.filter(isJoined).length;
    if (count === offered.length) track(TRK_ONBOARD.FTEGroupsRecJoinedAll);
    else track(TRK_ONBOARD[count > 0 ? 'FTEGroupsRecJoinedOneOrMore' : 'FTEGroupsRecJoinedNone']);
    goTo('FTEMakeFriends');
  };

  return (
    <OKA.Page style={{ paddingTop: top }}>
      <OKA.List
        isEnded
        data={groups}
        extraData={joined}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <SelectGroup group={item} isJoined={isJoined(item)} onToggleJoined={toggle} />
        )}
        ItemSeparatorComponent={OKA.Space.M}
        ListHeaderComponent={
          <View style={styles.heading}>
            <OKA.Text.H1>Groups for you</OKA.Text.H1>
            <OKA.Text.Body2 color="Pebble">
              Get instrument and practice tips, have fun, make new friends, and stay motivated.
            </OKA.Text.Body2>
          </View>
        }
        ListEmptyComponent={query.isPending ? <LoadingList count={8} height={Space.XXXL} /> : <View />}
        onRetry={query.isLoadingError ? () => query.refetch() : undefined}
        contentContainerStyle={styles.content}
        height="auto"
        style={styles.list}
      />
      <StickyGradient>
        <OKA.Button.Secondary disabled={offered.length === 0} onPress={joinAll}>
          Join All
        </OKA.Button.Secondary>
        <OKA.Button.Primary onPress={goOn}>Continue</OKA.Button.Primary>
      </StickyGradient>
    </OKA.Page>
  );
}

/** The groups joined on this page. The update is optimistic, and rolled back if the request fails. */
function useJoinedGroups() {
  const queryClient = useQueryClient();
  const { uid } = useMe().me;
  const { onGroupInvite, onGroupRemove } = useGroupUpdate();
  const { onShowError } = useToasts();
  const [joined, setJoined] = useState<readonly string[]>([]);
  const mark = (groupId: string, isJoined: boolean) =>
    setJoined((ids) => [...ids.filter((id) => id !== groupId), ...(isJoined ? [groupId] : [])]);

  const send = async (group: GroupForYou, isJoining: boolean) => {
    if (isJoining) return onGroupInvite(group, uid);
    return (await onGroupRemove(group.id, uid)) === 'written' || { error: 'Unable to leave group' };
  };
  const toggle = async (group: GroupForYou, isJoining: boolean) => {
    mark(group.id, isJoining);
    const outcome = await send(group, isJoining);
    if (typeof outcome === 'object') {
      mark(group.id, !isJoining);
      onShowError(outcome.error);
    } else {
      invalidateGroupPerms(queryClient, uid, group.id);
    }
  };
  return { joined, toggle };
}

interface SelectGroupProps {
  group: GroupForYou;
  /** Joined on this page. Only such a group can be left here. */
  isJoined: boolean;
  onToggleJoined: (group: GroupForYou, isJoining: boolean) => Promise<void>;
}

const SelectGroup = ({ group, isJoined, onToggleJoined }: SelectGroupProps) => {
  const isIn = isJoined || group.isMember;
  const label = isIn ? 'Joined' : 'Join';
  return (
    <View style={styles.row}>
      <AvatarIcon square uri={group.avatarUrl} width={Space.XXXL} />
      <View style={styles.texts}>
        <OKA.Text.H6 numberOfLines={2}>{group.name}</OKA.Text.H6>
        <OKA.Text.Desc1 color="Pebble">{formatPluralString(group.memberCount, 'member')}</OKA.Text.Desc1>
      </View>
      {/* One button for both states, because it ignores presses while a request is in flight. */}
      <OKA.Button.Tertiary
        isSmall
        isInactive={group.isMember}
        buttonType={isIn ? 'Secondary' : 'Tertiary'}
        aria-label={`${label}: ${group.name}`}
        onPress={() => onToggleJoined(group, !isJoined)}
        buttonStyle={styles.button}
      >
        {label}
      </OKA.Button.Tertiary>
    </View>
  );
};

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingHorizontal: Space.M },
  heading: { gap: Space.S, paddingVertical: Space.L },
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.S },
  texts: { flex: 1, gap: Space.XXS },
  button: { alignSelf: 'center' },
});
