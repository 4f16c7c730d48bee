import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { type GroupMemberRow, useGroupMembersQuery } from '@/data/groups/groupMembers';
import { useMe } from '@/data/users/MeContext';
import { useUserUpdate } from '@/data/users/ownWrites';
import { Colors } from '@/theme/Colors';
import { IMG_GROUPS, IMG_SYSTEM } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { UserGoal } from './UserGoal';

const FTE_GROUP = 'fte_group';
const STAR = { uri: IMG_SYSTEM.StarEmoji, width: 16, height: 16 };

interface Props {
  groupId: string;
  isAdmin: boolean;
}

/** What the members have practised this week. */
export function GroupActivityContent({ groupId, isAdmin }: Props) {
  const members = usePagedList(useGroupMembersQuery({ args: { groupId, lookupType: 'activity' } }));
  const { leaders, list, heading } = getWeekOfMembers(members.data);
  const invite = () => goTo('GroupInvite', { groupId, canGoBack: true });
  const isAlone = isAdmin && members.isEnded && !members.onRetry && members.data.length < 2;
  return (
    <View style={styles.page}>
      <OKA.List
        {...members}
        width="100%"
        height="100%"
        data={list}
        keyExtractor={({ uid }) => uid}
        renderItem={({ item }) => {
          const backgroundColor = item.progressMinutes > 0 ? 'White' : 'Vapor';
          return (
            <View style={[styles.member, { backgroundColor: Colors[backgroundColor] }]}>
              <UserGoal user={item} backgroundColor={backgroundColor} />
            </View>
          );
        }}
        ListHeaderComponent={
          <>
            {leaders.length > 0 ? (
              <View style={styles.leaders}>
                <OKA.PillIconLabel isDark label="Top 3" icon={STAR} styleBox={styles.pill} />
                {leaders.map((user) => (
                  <UserGoal key={user.uid} user={user} backgroundColor="Vapor" />
                ))}
              </View>
            ) : (
              <OKA.Space.M />
            )}
            {heading !== '' && (
              <OKA.Text.H5 color="Pebble" style={styles.heading}>
                {heading}
              </OKA.Text.H5>
            )}
          </>
        }
        emptyTitle="No activity to show"
        emptyBody={isAdmin ? 'Add people to your group to see weekly practice time and goals.' : undefined}
        emptyButtonText={isAdmin ? 'Invite members' : undefined}
        emptyOnPress={isAdmin ? invite : undefined}
        ListFooterComponent={
          isAlone && list.length > 0 ? (
            <OKA.ListEmpty
              icon="Trophy"
              title="Add members for activity"
              body="Add people to your group to see weekly practice time and goals."
              buttonText="Invite members"
              onPress={invite}
            />
          ) : undefined
        }
      />
      <FirstTimeSheet />
    </View>
  );
}

const LEADERS = 3;

type Member = Pick<GroupMemberRow, 'hideActivity' | 'progressMinutes'>;

/**
 * `leaders` is empty unless more than three members have practised. `list` has everybody else, with those who
 * haven't practised at the end.
 */
function getWeekOfMembers<Row extends Member>(members: readonly Row[]) {
  const shown = members.filter(({ hideActivity }) => !hideActivity);
  const practising = shown
    .filter(({ progressMinutes }) => progressMinutes > 0)
    .sort((a, b) => b.progressMinutes - a.progressMinutes);
  const leaders = practising.length > LEADERS ? practising.slice(0, LEADERS) : [];
  const rest = practising.slice(leaders.length);
  const list = [...rest, ...shown.filter(({ progressMinutes }) => progressMinutes === 0)];
  return {
    leaders,
    list,
    heading: list.length > 1 ? (rest.length >= LEADERS ? 'Everyone ' : 'This week') : '',
  };
}

function FirstTimeSheet() {
  const { earnedItems } = useMe().me;
  const { onEarnItem } = useUserUpdate();
  const [isOpen, setOpen] = useState(!earnedItems.includes(FTE_GROUP));
  const close = () => {
    setOpen(false);
    void onEarnItem(FTE_GROUP);
  };
  return (
    <OKA.Sheet.Base center modalVisible={isOpen} setModalVisible={close} onPress={close} buttonText="Next">
      <View style={styles.sheet}>
        <OKA.Image asset={{ uri: IMG_GROUPS.SaxWithChat }} width={Width.ImageXXXL} height={Width.ImageXXXL} />
        <OKA.Text.H2 center>Group activity</OKA.Text.H2>
        <OKA.Text.Body2 center color="Pebble">
          See everyone’s practice for the week. The top 3 members will be highlighted based on progress
          towards their weekly goal, and total practice time. Let’s go! 💪
        </OKA.Text.Body2>
        <OKA.Space.M />
      </View>
    </OKA.Sheet.Base>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  leaders: {
    margin: Space.M,
    marginTop: Space.L,
    paddingBottom: Space.S,
    alignItems: 'center',
    gap: Space.S,
    borderWidth: 1,
    borderColor: Colors.Carbon,
    borderRadius: Radius.M,
    backgroundColor: Colors.Vapor,
  },
  pill: { marginTop: -Space.M },
  heading: { paddingHorizontal: 2 * Space.M, paddingVertical: Space.XS },
  member: { alignItems: 'center', paddingVertical: Space.XS },
  sheet: { alignItems: 'center', gap: Space.S },
});
