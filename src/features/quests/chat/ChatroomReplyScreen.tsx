import { type RouteProp, useRoute } from '@react-navigation/native';
import type { FlashListRef } from '@shopify/flash-list';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import type { ChatroomMessageRecord } from '@/data/quests/contract/Chatroom';
import { useQuestTeamQuery } from '@/data/quests/questTeam';
import { useMe } from '@/data/users/MeContext';
import type { UserEntry } from '@/data/users/usersById';
import { MessageFrame } from '@/features/chat/public/MessageFrame';
import { formatReplyCount } from '@/features/chat/public/messageText';
import { questChatActions } from '@/features/chat/public/questChatActions';
import { useOwnInSight } from '@/features/chat/public/useOwnInSight';
import { useConnectQuestChat, useQuestChat, useQuestChatMessages } from '@/features/chat/public/useQuestChat';
import { useReadOut } from '@/features/chat/public/useReadOut';
import { formatTimeMedian, getUnixFromPubnub } from '@/format/dates';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { Space } from '@/theme/Space';
import { Gone } from '@/ui/layout/Gone';
import { KeyboardPage } from '@/ui/layout/KeyboardPage';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { OKA } from '@/ui/OKA';
import { getDisplayName } from '@/ui/people/UserName';
import { ChatroomInput } from './ChatroomInput';
import { ChatroomMessage } from './ChatroomMessage';
import { ChatroomMessageContent } from './ChatroomMessageContent';
import { ChatroomMessageOptionsSheet } from './ChatroomMessageOptionsSheet';
import { ChatroomMessageReactions } from './ChatroomMessageReactions';
import { getQuestLine } from './chatTexts';
import { useChatAuthors } from './useChatAuthors';

export function ChatroomReplyScreen() {
  const { teamId, messageId } = useRoute<RouteProp<RootParams, 'ChatroomReply'>>().params;
  useConnectQuestChat(teamId);
  const { messages, isEnded } = useQuestChatMessages(teamId);
  const status = useQuestChat(teamId, (chat) => chat.status);
  const message = messages.find(({ id }) => id === messageId);
  const isGone = messages.length > 0 || isEnded || !['connecting', 'connected'].includes(status);
  return (
    <OKA.Page>
      <OKA.NavTop isSmall noScroll title="Replies" />
      {message ? (
        <Thread teamId={teamId} message={message} />
      ) : (
        <View style={styles.center}>
          {status === 'failed' && messages.length === 0 ? (
            <ReadFailed onRetry={questChatActions(teamId).connect} />
          ) : isGone ? (
            <Gone what="message" />
          ) : (
            <OKA.Loading />
          )}
        </View>
      )}
    </OKA.Page>
  );
}

function Thread({ teamId, message }: { teamId: string; message: ChatroomMessageRecord }) {
  const { id: parentId, authorId, replyCount = 0 } = message;
  useEffect(() => questChatActions(teamId).openThread(parentId), [teamId, parentId]);
  const { messages: replies, ...paging } = useQuestChatMessages(teamId, parentId);
  const { chatroomAccess } = useQuestTeamQuery({ teamId }).data ?? {};
  const canWrite = chatroomAccess?.permissions.canWrite ?? false;
  const hidesBlocked = useQuestChat(teamId, ({ profile }) => profile?.hideMessagesByBlockedUsers);
  const { blocklist, uid } = useMe().me;
  const users = useChatAuthors([message, ...replies]);
  useReadOut(replies, (reply) =>
    getQuestLine(reply, users, Boolean(hidesBlocked) && blocklist.includes(reply.authorId)),
  );
  const list = useRef<FlashListRef<ChatroomMessageRecord>>(null);
  const isThere = replies[0]?.authorId === uid;
  const { follow, stopFollowing } = useOwnInSight({ list, rows: replies, isThere, inverted: true });
  const [selected, setSelected] = useState<ChatroomMessageRecord>();
  const [isSheetOpen, setSheetOpen] = useState(false);
  const select = useCallback((reply: ChatroomMessageRecord) => {
    setSelected(reply);
    setSheetOpen(true);
  }, []);

  return (
    <KeyboardPage inverted>
      <OKA.List
        ref={list}
        inverted
        width="100%"
        data={replies}
        extraData={[users, hidesBlocked, blocklist, canWrite]}
        {...paging}
        keyExtractor={({ id }) => id}
        getItemType={({ type }) => type}
        keyboardShouldPersistTaps="handled"
        onScrollBeginDrag={() => {
          stopFollowing();
          dismissKeyboard();
        }}
        renderItem={({ item }) => (
          <ChatroomMessage
            teamId={teamId}
            message={item}
            users={users}
            isBlocked={Boolean(hidesBlocked) && blocklist.includes(item.authorId)}
            canWrite={canWrite}
            onLongPress={select}
          />
        )}
        ListEmptyComponent={<View />}
        ListHeaderComponent={<OKA.Space.M />}
        ListFooterComponent={
          <View style={styles.head}>
            <ChatroomParentMessage
              teamId={teamId}
              message={message}
              author={users[authorId]}
              canWrite={canWrite}
            />
            {replyCount > 0 && (
              <>
                <OKA.Text.H5>{formatReplyCount(replyCount)}</OKA.Text.H5>
                <OKA.Line />
              </>
            )}
          </View>
        }
      />
      <ChatroomInput teamId={teamId} canWrite={canWrite} parentId={parentId} onSend={follow} />
      <OKA.Space.S />
      {selected && (
        <ChatroomMessageOptionsSheet
          teamId={teamId}
          chatroomId={chatroomAccess?.id ?? ''}
          message={selected}
          authorName={getDisplayName(users[selected.authorId] ?? {})}
          isBlocked={false}
          canWrite={canWrite}
          isReply
          isOpen={isSheetOpen}
          setIsOpen={setSheetOpen}
        />
      )}
    </KeyboardPage>
  );
}

interface ParentProps {
  teamId: string;
  message: ChatroomMessageRecord;
  /** Undefined until loaded. */
  author?: UserEntry;
  canWrite: boolean;
}

const ChatroomParentMessage = ({ teamId, message, author, canWrite }: ParentProps) => (
  <MessageFrame
    isTimeBelow
    sender={author ?? { uid: '' }}
    time={formatTimeMedian(getUnixFromPubnub(message.timetoken))}
    onNavUser={author && ((userId) => goTo('Profile', { userId }))}
  >
    <ChatroomMessageContent {...message} />
    <ChatroomMessageReactions
      message={message}
      onReact={
        canWrite
          ? (emoji, reaction) => questChatActions(teamId).react(message.timetoken, emoji, reaction)
          : undefined
      }
    />
  </MessageFrame>
);

const styles = StyleSheet.create({
  center: { flex: 1, justifyContent: 'center', padding: Space.M },
  head: { gap: Space.S, padding: Space.M },
});
