import { type RouteProp, useRoute } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { RootParams } from '@/base/navigation/RootParams';
import { noop } from '@/base/noop';
import { URL_FAQ_QUEST } from '@/base/pages';
import { useUpdateChatNotificationSettingsMutation } from '@/data/quests/chatroom';
import type { ChatroomAccess } from '@/data/quests/contract/Chatroom';
import type { QuestTeamResult } from '@/data/quests/contract/Quest';
import {
  useQuestTeamQuery,
  useRefetchQuestTeam,
  useUpdateQuestNotificationSettingsMutation,
} from '@/data/quests/questTeam';
import { useMe } from '@/data/users/MeContext';
import { QuestRewards } from '@/features/quests/explore/QuestRewards';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { StartAndEnd } from '@/ui/dates/StartAndEnd';
import { NAV_TOP_HEIGHT } from '@/ui/layout/barHeights';
import { GroupDetailListItem } from '@/ui/lists/GroupDetailListItem';
import { SwitchListItem } from '@/ui/lists/SwitchListItem';
import { OKA } from '@/ui/OKA';
import { handleHref } from '@/ui/texts/handleHref';
import { LeaveChat, LeaveTeam } from './leaving';
import { PendingTeam } from './PendingTeam';

export function QuestInfoScreen() {
  const { teamId, chatroomId } = useRoute<RouteProp<RootParams, 'QuestInfo'>>().params;
  const query = useQuestTeamQuery({ teamId });
  const current = useQuestTeamQuery({});
  const { uid } = useMe().me;
  const { top } = useSafeAreaInsets();

  const { team, chatroomAccess, member } = query.data ?? {};
  if (!team) return <PendingTeam query={query} />;
  const { quest, timeStarted, timeEnded, members, isEnded } = team;
  const isMember = members.includes(uid);
  const chat = chatroomId && chatroomAccess?.permissions.canRead && chatroomAccess.token && chatroomAccess;
  // The backend always removes the user from their current team, so older ones can't be left.
  const canLeave = isMember && !isEnded && current.data?.team?.id === team.id;
  return (
    <OKA.Screen backgroundColor="Paper">
      <OKA.NavTop backgroundColor="Paper" />
      <OKA.Scroll contentContainerStyle={[styles.content, { paddingTop: top + NAV_TOP_HEIGHT + Space.S }]}>
        <View style={styles.head}>
          <OKA.Image asset={{ uri: quest.imageUrl }} width={Width.ImageLL} height={Width.ImageLL} />
          <OKA.Text.H1 center>{quest.name}</OKA.Text.H1>
        </View>
        <OKA.Text.H4>Details</OKA.Text.H4>
        <OKA.Text.Body1>{quest.longDescription ?? quest.description}</OKA.Text.Body1>
        {timeStarted && timeEnded && <StartAndEnd timeStarted={timeStarted} timeEnded={timeEnded} />}
        <OKA.Text.H6>Rewards</OKA.Text.H6>
        <QuestRewards reward={quest.reward} />
        <OKA.Line color="Clay" />
        <Group>
          <GroupDetailListItem icon="Scroll" title="FAQ" onPress={() => handleHref(URL_FAQ_QUEST)} />
          {isMember && <NotificationToggle teamId={team.id} member={member} />}
          {isMember && chat && <ChatNotificationToggle teamId={team.id} chatroomAccess={chat} />}
        </Group>
        {chat && (
          <Group>
            <LeaveChat teamId={team.id} chatroomId={chat.id} />
          </Group>
        )}
        {canLeave && (
          <Group>
            <LeaveTeam teamId={team.id} />
          </Group>
        )}
      </OKA.Scroll>
    </OKA.Screen>
  );
}

const Group = ({ children }: PropsWithChildren) => <View style={styles.group}>{children}</View>;

function NotificationToggle({ teamId, member }: { teamId: string } & Pick<QuestTeamResult, 'member'>) {
  const { mutateAsync } = useUpdateQuestNotificationSettingsMutation(teamId);
  const isOn = member?.isNotificationsEnabled ?? true;
  return (
    <SwitchListItem
      icon="Bell"
      label="Notifications"
      footer="Be notified about the progress of your quest"
      value={isOn}
      disabled={!member}
      onChange={() => mutateAsync({ teamId, isNotificationsEnabled: !isOn }).catch(noop)}
    />
  );
}

function ChatNotificationToggle({
  teamId,
  chatroomAccess: { id: chatroomId, isNotificationsEnabled: isOn = false },
}: {
  teamId: string;
  chatroomAccess: ChatroomAccess;
}) {
  const { mutateAsync } = useUpdateChatNotificationSettingsMutation();
  const refetchTeam = useRefetchQuestTeam(teamId);
  return (
    <SwitchListItem
      isIconHidden
      icon="Bell"
      label="Chat Notifications"
      footer="Get notified when team members send messages or reply to you"
      value={isOn}
      // After a failure, too: the change may have arrived without an answer.
      onChange={() =>
        mutateAsync({ chatroomId, isNotificationsEnabled: !isOn }).catch(noop).then(refetchTeam)
      }
    />
  );
}

const styles = StyleSheet.create({
  content: { gap: Space.M, paddingHorizontal: Space.M, paddingBottom: Space.XXL },
  head: { alignItems: 'center', gap: Space.S },
  group: { overflow: 'hidden', borderRadius: Radius.M, backgroundColor: Colors.White },
});
