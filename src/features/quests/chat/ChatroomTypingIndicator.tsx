import { StyleSheet, View } from 'react-native';
import { useMe } from '@/data/users/MeContext';
import { useUsersQuery } from '@/data/users/usersById';
import { useQuestChat } from '@/features/chat/public/useQuestChat';
import { isDefined } from '@/format/values';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { getDisplayName } from '@/ui/people/UserName';
import { getTypingText } from './chatTexts';

/** Keeps its height while nobody is typing, so that the chat doesn't jump. */
export function ChatroomTypingIndicator({ teamId }: { teamId: string }) {
  const typingUserIds = useQuestChat(teamId, (chat) => chat.typingUserIds);
  const { blocklist } = useMe().me;
  const users = useUsersQuery({ userIds: typingUserIds });
  const names = typingUserIds
    .filter((id) => !blocklist.includes(id))
    .map((id) => users[id])
    .filter(isDefined)
    .map(getDisplayName);
  return (
    <View aria-live="polite" style={styles.line}>
      <OKA.Text.Desc1 color="Pebble" numberOfLines={1}>
        {typingUserIds.length > 0 ? getTypingText(names, typingUserIds.length) : ' '}
      </OKA.Text.Desc1>
    </View>
  );
}

const styles = StyleSheet.create({ line: { paddingHorizontal: Space.M, paddingBottom: Space.XXS } });
