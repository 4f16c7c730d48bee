import type { FlashListRef, ViewToken } from '@shopify/flash-list';
import { type RefObject, useCallback, useState } from 'react';
import { View } from 'react-native';
import { goTo } from '@/app/base/navigation/navigate';
import { useOnboardLocal } from '@/app/common/useOnboardLocal';
import { ChatMarker } from '@/chat/public/ChatMarker';
import { LoungeInput } from '@/chat/public/LoungeInput';
import { LoungeMessage } from '@/chat/public/LoungeMessage';
import { LoungeMessageOptions } from '@/chat/public/LoungeMessageOptions';
import { useChatroom } from '@/chat/public/useChatroomStore';
import { useConnectGroupMessages } from '@/chat/public/useConnectGroupMessages';
import { useLoungePubnub } from '@/chat/public/useLoungePubnub';
import { useThreadStore } from '@/chat/public/useThreadStore';
import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';
import type { GroupRecord } from '@/data/groups/contract/GroupRecord';
import { getGroupChannel, useHighlightUpdate } from '@/data/groups/groupMessages';
import type { GroupPermissions } from '@/data/groups/groupPermissions';
import { useMe } from '@/data/users/MeContext';
import { useUserUpdate } from '@/data/users/ownWrites';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { KeyboardPage } from '@/ui/layout/KeyboardPage';
import { OKA } from '@/ui/OKA';
import { ChatTypingIndicator } from './ChatTypingIndicator';
import { getChatRows, getNeighbourhood } from './chatRows';
import { HighlightsIntroduction } from './HighlightsIntroduction';
import { useGroupAdmins } from './useGroupAdmins';

export type MessageList = FlashListRef<LoungeMessageRecord>;

/** An own message comes back on the channel a little later, and is not news. */
const OWN_MESSAGE_MS = 10_000;
/** Messages of older groups were kept for thirty days only. */
const KEPT_SINCE = new Date(2022, 11, 1);

const TOP_FADE = ['#ffffff00', '#ffffff'] as const;

interface Props {
  group: GroupRecord;
  groupPerms: GroupPermissions;
  messages: readonly LoungeMessageRecord[];
  messageList: RefObject<MessageList | null>;
  unreadCount: number;
  setLastTimeOpened: (time: number) => void;
  /** Tells the furthest row that has been on screen. */
  onSeen: (index: number) => void;
  isFocus: boolean;
  setIsFocus: (isFocus: boolean) => void;
}

export function GroupChatContent({
  group,
  groupPerms,
  messages,
  messageList,
  unreadCount,
  setLastTimeOpened,
  onSeen,
  isFocus,
  setIsFocus,
}: Props) {
  const channel = getGroupChannel(group.id);
  const history = useConnectGroupMessages(group.id);
  const typingUsers = useChatroom(group.id, (chat) => chat.typingUsers);
  const isGroupAdmin = useGroupAdmins(group.id);
  const { onLike, onSubmitFlag, onSubmitTypingState } = useLoungePubnub();
  const { onHighlightRemove } = useHighlightUpdate(group.id);
  const { isIntroduced, introduce, closeIntroduction } = useIntroduction();
  const send = useSend(group.id, setLastTimeOpened);
  const [selected, setSelected] = useState<LoungeMessageRecord>();
  const [isSheetOpen, setSheetOpen] = useState(false);
  const rows = history.hasHistory ? getChatRows(messages, groupPerms.isAdmin) : [...messages];

  const like = useCallback((message: LoungeMessageRecord) => onLike(message, channel), [onLike, channel]);
  const select = useCallback((message: LoungeMessageRecord) => {
    setSelected(message);
    setSheetOpen(true);
  }, []);
  const openThread = useCallback(
    (message: LoungeMessageRecord) => {
      useThreadStore.getState().initThreadMessage(message);
      goTo('GroupReply', { groupId: group.id, threadId: message.id });
    },
    [group.id],
  );
  const reportSeen = ({ viewableItems }: { viewableItems: ViewToken<LoungeMessageRecord>[] }) =>
    onSeen(viewableItems.at(-1)?.index ?? 0);

  return (
    <KeyboardPage inverted>
      <OKA.List
        ref={messageList}
        inverted
        isEnded
        width="100%"
        data={rows}
        extraData={unreadCount}
        keyExtractor={({ id }) => id}
        getItemType={({ messageType }) => messageType}
        keyboardShouldPersistTaps="handled"
        onViewableItemsChanged={reportSeen}
        onEndReached={history.onEndReachedMessages}
        onRetry={history.onRetry}
        gradientTop={TOP_FADE}
        ListEmptyComponent={<View />}
        ListHeaderComponent={<ChatTypingIndicator typingUsers={typingUsers} />}
        ListFooterComponent={
          history.isEndedMessages && group.timeCreated < KEPT_SINCE ? <EndOfHistory /> : <OKA.Space.XL />
        }
        renderItem={({ item, index }) => {
          const { isNewDay, prevUser } = getNeighbourhood(rows, index);
          const isNew = index === unreadCount - 1;
          return (
            <View>
              {(isNewDay || isNew) && <ChatMarker timeToken={isNewDay ? item.timeToken : ''} isNew={isNew} />}
              <LoungeMessage
                message={item}
                prevUser={prevUser}
                isAdmin={isGroupAdmin(item.uid)}
                onLike={item.isPrivate ? undefined : like}
                onLongPress={select}
                onNavUser={openProfile}
                onPressReply={openThread}
              />
            </View>
          );
        }}
      />
      <LoungeInput
        isFocus={isFocus}
        setIsFocus={setIsFocus}
        hasHighlight={groupPerms.isAdmin}
        onPressHighlight={introduce}
        messageList={messageList}
        submitTypingState={(state) => onSubmitTypingState(channel, state)}
        onSubmit={send}
      />
      <OKA.Space.XS />
      {selected && (
        <LoungeMessageOptions
          message={selected}
          isOpen={isSheetOpen}
          setIsOpen={setSheetOpen}
          channel={channel}
          isAdmin={groupPerms.isAdmin}
          messageList={messageList}
          onPressDelete={async () => {
            const outcome = await onSubmitFlag(selected, channel);
            if (outcome === 'written' && selected.isHighlight) onHighlightRemove();
          }}
        />
      )}
      <HighlightsIntroduction isOpen={isIntroduced} onClose={closeIntroduction} />
    </KeyboardPage>
  );
}

const openProfile = (userId: string) => goTo('Profile', { userId });

const EndOfHistory = () => (
  <>
    <OKA.Space.L />
    <OKA.Text.Desc1 center color="Pebble">
      End of message history. Messages older than 30 days may not appear.
    </OKA.Text.Desc1>
    <OKA.Space.S />
    <OKA.Line />
  </>
);

/** Sends to the group; the first message ever is remembered with the user. */
function useSend(groupId: string, setLastTimeOpened: (time: number) => void) {
  const { onboardGroupState } = useMe().me;
  const { onUpdateStored } = useUserUpdate();
  const { onMessageSubmit } = useLoungePubnub();
  const { onHighlightCreate } = useHighlightUpdate(groupId);
  return (
    body: string,
    messageType: Parameters<typeof onMessageSubmit>[2],
    isHighlight: boolean,
  ): ReturnType<typeof onMessageSubmit> => {
    setLastTimeOpened(Date.now() + OWN_MESSAGE_MS);
    return onMessageSubmit(body, getGroupChannel(groupId), messageType, isHighlight, () => {
      if (isHighlight) onHighlightCreate();
      if (!onboardGroupState) void onUpdateStored('onboardGroupState', () => (isHighlight ? 2 : 1));
    });
  };
}

/** What highlights are is told until the user has sent one or said "Got it". */
function useIntroduction() {
  const { onboardGroupState } = useMe().me;
  const { onSetOnboardState } = useOnboardLocal();
  const [isIntroduced, setIntroduced] = useState(false);
  return {
    isIntroduced,
    introduce: () => {
      if ((onboardGroupState ?? 0) >= 2) return;
      dismissKeyboard();
      setIntroduced(true);
    },
    closeIntroduction: (isUnderstood: boolean) => {
      if (isUnderstood) void onSetOnboardState('highlights');
      setIntroduced(false);
    },
  };
}
