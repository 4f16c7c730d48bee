import type { FlashListRef, ViewToken } from '@shopify/flash-list';
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChatMessagesLimit, convertUnreadCountString } from '@/data/quests/chatroom';
import type { ChatroomAccess, ChatroomMessageRecord } from '@/data/quests/contract/Chatroom';
import { useMe } from '@/data/users/MeContext';
import { useUsersQuery } from '@/data/users/usersById';
import { ChatMarker } from '@/features/chat/public/ChatMarker';
import { SystemLine } from '@/features/chat/public/SystemLine';
import { UnreadPill } from '@/features/chat/public/UnreadPill';
import { useOwnInSight } from '@/features/chat/public/useOwnInSight';
import { useQuestChat, useQuestChatMessages, useQuestChatUnread } from '@/features/chat/public/useQuestChat';
import { useReadOut } from '@/features/chat/public/useReadOut';
import { formatTimeMedian, getUnixFromPubnub } from '@/format/dates';
import { isDefined } from '@/format/values';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { IMG_ONBOARD } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { KeyboardPage } from '@/ui/layout/KeyboardPage';
import { OKA } from '@/ui/OKA';
import { getDisplayName } from '@/ui/people/UserName';
import { ChatroomInput } from './ChatroomInput';
import { ChatroomMessage } from './ChatroomMessage';
import { ChatroomMessageOptionsSheet } from './ChatroomMessageOptionsSheet';
import { getMarker, getQuestLine, getTypingText } from './chatTexts';
import { useChatAuthors } from './useChatAuthors';

interface Props {
  teamId: string;
  chatroomId: string;
  permissions?: ChatroomAccess['permissions'];
}

export function ChatroomModuleContent({ teamId, chatroomId, permissions }: Props) {
  const canWrite = permissions?.canWrite ?? false;
  const { messages, ...paging } = useQuestChatMessages(teamId);
  const { firstUnread, unreadCount } = useQuestChatUnread(teamId);
  const hidesBlocked = useQuestChat(teamId, ({ profile }) => profile?.hideMessagesByBlockedUsers);
  const { blocklist, uid } = useMe().me;
  const isBlocked = ({ authorId }: ChatroomMessageRecord) =>
    Boolean(hidesBlocked) && blocklist.includes(authorId);
  const users = useChatAuthors(messages);
  useReadOut(messages, (message) => getQuestLine(message, users, isBlocked(message)));
  const list = useRef<FlashListRef<ChatroomMessageRecord>>(null);
  const isThere = messages[0]?.authorId === uid;
  const { follow, stopFollowing } = useOwnInSight({ list, rows: messages, isThere, inverted: true });
  /** Index of the oldest message that has been on screen. */
  const [listIndex, setListIndex] = useState(0);
  const [isPillPressed, setPillPressed] = useState(false);
  const [focusedId, setFocusedId] = useState('');
  const [isSheetOpen, setSheetOpen] = useState(false);
  const focused = messages.find(({ id }) => id === focusedId);

  const focus = useCallback(({ id }: ChatroomMessageRecord) => setFocusedId(id), []);
  const unfocus = useCallback(() => setFocusedId(''), []);
  const openSheet = useCallback(() => setSheetOpen(true), []);
  const reportSeen = ({ viewableItems }: { viewableItems: ViewToken<ChatroomMessageRecord>[] }) =>
    setListIndex((furthest) => Math.max(furthest, viewableItems.at(-1)?.index ?? 0));

  const isMoreAbove = listIndex < messages.length - 1;
  const isPillShown = unreadCount > 0 && !isPillPressed && listIndex <= unreadCount && isMoreAbove;
  const showUnread = () => {
    const index = firstUnread === -1 ? messages.length - 1 : firstUnread;
    void list.current?.scrollToIndex({ index, animated: true, viewPosition: 0.75 });
    if (unreadCount < ChatMessagesLimit) setPillPressed(true);
  };

  return (
    <KeyboardPage inverted>
      <OKA.List
        ref={list}
        inverted
        width="100%"
        data={messages}
        extraData={[firstUnread, focusedId, users, hidesBlocked, blocklist, canWrite]}
        {...paging}
        keyExtractor={({ id }) => id}
        getItemType={({ type, customMessageType }) => (customMessageType === 'system' ? 'system' : type)}
        keyboardShouldPersistTaps="handled"
        onScrollBeginDrag={() => {
          stopFollowing();
          dismissKeyboard();
        }}
        onViewableItemsChanged={reportSeen}
        ListEmptyComponent={<Invitation />}
        ListHeaderComponent={<OKA.Space.M />}
        ListFooterComponent={<OKA.Space.XL />}
        renderItem={({ item, index }) => {
          const marker = getMarker(messages, index, firstUnread);
          const isFocused = item.id === focusedId;
          return (
            <View>
              {marker && <ChatMarker {...marker} />}
              {item.customMessageType === 'system' ? (
                <SystemLine time={formatTimeMedian(getUnixFromPubnub(item.timetoken))} body={item.body} />
              ) : (
                <ChatroomMessage
                  teamId={teamId}
                  message={item}
                  users={users}
                  isBlocked={isBlocked(item)}
                  canWrite={canWrite}
                  isFocused={isFocused}
                  onPress={isFocused ? undefined : unfocus}
                  onLongPress={focus}
                  onPressOptions={openSheet}
                />
              )}
            </View>
          );
        }}
      />
      {isPillShown && (
        <View pointerEvents="box-none" style={styles.pill}>
          <UnreadPill count={convertUnreadCountString(unreadCount)} onPress={showUnread} />
        </View>
      )}
      <ChatroomTypingIndicator teamId={teamId} />
      <ChatroomInput teamId={teamId} canWrite={canWrite} onSend={follow} />
      <OKA.Space.S />
      {focused && (
        <ChatroomMessageOptionsSheet
          teamId={teamId}
          chatroomId={chatroomId}
          message={focused}
          authorName={getDisplayName(users[focused.authorId] ?? {})}
          isBlocked={isBlocked(focused)}
          canWrite={canWrite}
          isOpen={isSheetOpen}
          setIsOpen={setSheetOpen}
        />
      )}
    </KeyboardPage>
  );
}

const Invitation = () => (
  <View style={styles.invitation}>
    <OKA.Image asset={{ uri: IMG_ONBOARD.Conversation }} width={Width.ImageXXXL} height={Width.ImageXXXL} />
    <OKA.ListEmpty
      title="Start a conversation!"
      body="This is a chat space just for your team. Hang out, cheer each other on, and make new friends."
    />
  </View>
);

/** Keeps its height while nobody is typing, so that the chat doesn't jump. */
function ChatroomTypingIndicator({ teamId }: { teamId: string }) {
  const typingUserIds = useQuestChat(teamId, (chat) => chat.typingUserIds);
  const { blocklist } = useMe().me;
  const users = useUsersQuery({ userIds: typingUserIds });
  const names = typingUserIds
    .filter((id) => !blocklist.includes(id))
    .map((id) => users[id])
    .filter(isDefined)
    .map(getDisplayName);
  return (
    <View aria-live="polite" style={styles.typing}>
      <OKA.Text.Desc1 color="Pebble" numberOfLines={1}>
        {typingUserIds.length > 0 ? getTypingText(names, typingUserIds.length) : ' '}
      </OKA.Text.Desc1>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { position: 'absolute', top: Space.S, left: 0, right: 0, alignItems: 'center' },
  invitation: { alignItems: 'center', paddingTop: Space.L },
  typing: { paddingHorizontal: Space.M, paddingBottom: Space.XXS },
});
