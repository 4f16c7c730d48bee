import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { convertUnreadCountString, useChatroomQuery } from '@/data/quests/chatroom';
import type { ChatroomAccess } from '@/data/quests/contract/Chatroom';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';

interface Props {
  chatroomAccess: ChatroomAccess;
  /** The chat is closed until the quest starts. */
  isStarted: boolean;
  onPress: () => void;
}

export function QuestChatIndicator({ chatroomAccess: { id, token }, isStarted, onPress }: Props) {
  const { data } = useChatroomQuery({ chatroomId: id, chatroomToken: token });
  const [isExplained, setExplained] = useState(false);
  const unread = data?.unreadMessageCount ?? 0;
  return (
    <>
      <PlainPressable
        aria-label={unread > 0 ? `Chat, ${convertUnreadCountString(unread)} unread` : 'Chat'}
        onPress={isStarted ? onPress : () => setExplained(true)}
        style={styles.column}
      >
        <View>
          <OKA.Svg icon="Chat" color={isStarted ? 'Pebble' : 'Clay'} />
          {unread > 0 && (
            <View style={styles.badge}>
              <OKA.Text.Desc2 bold white noLineHeight>
                {convertUnreadCountString(unread)}
              </OKA.Text.Desc2>
            </View>
          )}
        </View>
        <OKA.Text.Desc1 color="Pebble">Chat</OKA.Text.Desc1>
      </PlainPressable>
      <OKA.Sheet.Info
        modalVisible={isExplained}
        setModalVisible={setExplained}
        title="Team chat"
        body="The chat is not open yet. Check back when the quest begins."
        numberOfLines={4}
        buttonText="Close"
        onPress={() => setExplained(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', minWidth: 48 },
  badge: {
    position: 'absolute',
    top: -Space.XXXS,
    left: Space.M,
    paddingVertical: Space.XXXS,
    paddingHorizontal: Space.XXS,
    borderRadius: Radius.Round,
    backgroundColor: Colors.Cobalt,
  },
});
