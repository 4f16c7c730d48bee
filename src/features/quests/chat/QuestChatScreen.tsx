import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { goToTab } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import type { QuestTeam } from '@/data/quests/contract/Quest';
import { useQuestTeamQuery } from '@/data/quests/questTeam';
import { questChatActions } from '@/features/chat/public/questChatActions';
import { useConnectQuestChat, useQuestChat } from '@/features/chat/public/useQuestChat';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { showToast } from '@/ui/notices/toasts';
import { OKA } from '@/ui/OKA';
import { ImageCover } from '@/ui/pictures/ImageCover';
import { ChatroomModuleContent } from './ChatroomModuleContent';
import { ChatroomOccupancyIndicator } from './ChatroomOccupancyIndicator';

export function QuestChatScreen() {
  const { teamId } = useRoute<RouteProp<RootParams, 'QuestChat'>>().params;
  const { team, chatroomAccess } = useQuestTeamQuery({ teamId }).data ?? {};
  const status = useQuestChat(teamId, (chat) => chat.status);
  const isFocused = useScreenFocus();
  useConnectQuestChat(teamId);
  useEffect(() => {
    questChatActions(teamId).setInFront(isFocused);
    return () => questChatActions(teamId).setInFront(false);
  }, [teamId, isFocused]);
  useEffect(() => {
    if (status !== 'removed' || !isFocused) return;
    goToTab('Dashboard');
    showToast({ body: 'You have been removed from the chat' });
  }, [status, isFocused]);

  if (status !== 'connected' || !team) {
    return (
      <OKA.Screen center padding="M">
        <OKA.NavTop isSmall title="Chat" backgroundColor="White" />
        {status === 'closed' ? (
          <OKA.Text.Body1 center>You don't have access to this chatroom.</OKA.Text.Body1>
        ) : status === 'failed' ? (
          <ReadFailed onRetry={questChatActions(teamId).connect} />
        ) : (
          <OKA.Loading />
        )}
      </OKA.Screen>
    );
  }
  const permissions = chatroomAccess?.permissions;
  return (
    <OKA.Page>
      <ChatHeader teamId={teamId} team={team} canWrite={permissions?.canWrite} />
      <ChatroomModuleContent
        teamId={teamId}
        chatroomId={chatroomAccess?.id ?? ''}
        permissions={permissions}
      />
    </OKA.Page>
  );
}

interface HeaderProps {
  teamId: string;
  team: QuestTeam;
  canWrite?: boolean;
}

const ChatHeader = ({ teamId, team: { quest, members }, canWrite }: HeaderProps) => (
  <View style={styles.header}>
    <ImageCover isLarge avatarUrl={quest.imageUrl} />
    <OKA.NavTop isSmall noScroll title="Chat" backgroundColor="Transparent" />
    <OKA.Text.H2 center numberOfLines={2}>
      {quest.name}
    </OKA.Text.H2>
    {canWrite && <ChatroomOccupancyIndicator teamId={teamId} members={members} />}
  </View>
);

const styles = StyleSheet.create({
  header: { zIndex: 0, gap: Space.XXS, paddingBottom: Space.XS, backgroundColor: Colors.White },
});
