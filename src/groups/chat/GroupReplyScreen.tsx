/*
 * Shows one group message with the replies to it and an input for adding another. The outer
 * component looks the thread up in a store by the route's `threadId` and draws the inner one only
 * while that entry exists; otherwise it closes the page. The inner one gathers the group, the
 * user's permissions and the admin check, connects the thread, and lists the replies that came
 * with the store entry. The menu button in the bar and a long press on a reply feed one shared
 * selection, which the options sheet then works on.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { closePage, goTo } from '@/app/base/navigation/navigate';
import type { RootParams } from '@/app/base/navigation/RootParams';
import { LoungeInput } from '@/chat/public/LoungeInput';
import { LoungeMessage } from '@/chat/public/LoungeMessage';
import { LoungeMessageOptions } from '@/chat/public/LoungeMessageOptions';
import { ThreadMessage } from '@/chat/public/ThreadMessage';
import { useLoungePubnub } from '@/chat/public/useLoungePubnub';
import { useMessageUpdate } from '@/chat/public/useMessageUpdate';
import { type Thread, useThreadStore } from '@/chat/public/useThreadStore';
import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';
import { getGroupChannel } from '@/data/groups/groupMessages';
import { PERMISSIONS_DEFAULT_VALUE, useGroupPermissionsQuery } from '@/data/groups/groupPermissions';
import { useGroupQuery } from '@/data/groups/groupRecord';
import { useMe } from '@/data/users/MeContext';
import { KeyboardPage } from '@/ui/layout/KeyboardPage';
import { OKA } from '@/ui/OKA';
import { Space } from '@/ui/theme/Space';
import { useConnectThread } from './useConnectThread';
import { useGroupAdmins } from './useGroupAdmins';

/** A message of a group's chat and the answers to it. */
export function GroupReplyScreen() {
  const { threadId } = useRoute<RouteProp<RootParams, 'GroupReply'>>().params;
  // Undefined when the store holds no entry under this id, which is the case the next lines
  // handle.
  const thread = useThreadStore(({ threads }) => threads[threadId]);
  // After a reload nobody has given the message.
  const isLost = thread === undefined;
  // Closing is a side effect, so it waits until after the render; the empty page below fills the
  // screen meanwhile.
  useEffect(() => {
    if (isLost) closePage();
  }, [isLost]);
  return thread ? <GroupThread thread={thread} /> : <OKA.Page />;
}

/**
 * Kept apart from the screen so that its hooks run only with a thread that exists. Both the list
 * and its page are inverted: the first reply sits at the bottom, and the list's footer, which
 * holds the original message and the reply count, appears at the top.
 */
function GroupThread({ thread: { threadMessage, replies } }: { thread: Thread }) {
  const { groupId, threadId } = useRoute<RouteProp<RootParams, 'GroupReply'>>().params;
  const { uid } = useMe().me;
  const channel = getGroupChannel(groupId);
  const group = useGroupQuery({ args: { groupId } }).data?.data;
  // Until the query has an answer, the default permissions stand in, so the code below can read
  // `perms` without a check.
  const perms =
    useGroupPermissionsQuery({ args: { groupId, userId: uid } }).data?.data ?? PERMISSIONS_DEFAULT_VALUE;
  const isGroupAdmin = useGroupAdmins(groupId);
  // The replies themselves come from the `thread` prop; this call supplies only the loading state,
  // which decides `isEnded`, and the retry.
  const { isLoading, onRetry } = useConnectThread(groupId, threadId);
  const { onLike, onSubmitFlag } = useLoungePubnub();
  const { onReplyCreate } = useMessageUpdate(perms);
  const [isFocus, setIsFocus] = useState(false);
  const [selected, setSelected] = useState<LoungeMessageRecord>();
  // Held apart from `selected`: closing the sheet leaves the message in place, so the sheet stays
  // mounted with its content and merely gets `isOpen` as false.
  const [isSheetOpen, setSheetOpen] = useState(false);
  // Sets both states at once. Choosing the same message a second time still reopens the sheet,
  // because the open flag changes even though the message doesn't.
  const select = (message: LoungeMessageRecord) => {
    setSelected(message);
    setSheetOpen(true);
  };

  return (
    <OKA.Page>
      <OKA.NavTop
        isSmall
        noScroll
        title="Thread"
        body={group?.name}
        icon="DotsHorizontal"
        onPressLabel={() => select(threadMessage)}
      />
      <KeyboardPage inverted>
        <OKA.List
          inverted
          width="100%"
          data={replies}
          isEnded={!isLoading}
          onRetry={onRetry}
          keyExtractor={({ id }) => id}
          keyboardShouldPersistTaps="handled"
          ItemSeparatorComponent={OKA.Space.XXS}
          renderItem={({ item }) => (
            <LoungeMessage
              isFullDate
              message={item}
              prevUser=""
              isAdmin={item.isAdmin}
              onLongPress={select}
              onNavUser={openProfile}
            />
          )}
          ListEmptyComponent={<View />}
          ListFooterComponent={
            <View style={styles.head}>
              <ThreadMessage
                message={threadMessage}
                isAdmin={isGroupAdmin(threadMessage.uid)}
                onNavUser={openProfile}
                onLike={(message) => onLike(message, channel)}
              />
              {replies.length > 0 && (
                <View style={styles.count}>
                  <OKA.Text.H5>{`${replies.length} ${replies.length === 1 ? 'reply' : 'replies'}`}</OKA.Text.H5>
                  <OKA.Space.XS />
                  <OKA.Line />
                </View>
              )}
            </View>
          }
        />
        <LoungeInput
          placeholder="Add a reply"
          isFocus={isFocus}
          setIsFocus={setIsFocus}
          onSubmit={(body, messageType) => onReplyCreate(groupId, threadMessage, body, messageType)}
        />
        <OKA.Space.XS />
      </KeyboardPage>
      {selected && (
        <LoungeMessageOptions
          hideReply
          hideHighlight
          message={selected}
          isOpen={isSheetOpen}
          setIsOpen={setSheetOpen}
          channel={channel}
          isAdmin={perms.isAdmin}
          onPressDelete={async () => {
            // The outcome is awaited first, so a failed attempt leaves the page as it was.
            const outcome = await onSubmitFlag(selected, channel);
            // Only removing the thread's own message closes the page. With `threadId` "a", a
            // removed reply "b" leaves it open, while removing "a" leaves nothing to reply to.
            if (outcome !== 'failed' && selected.id === threadId) closePage();
          }}
        />
      )}
    </OKA.Page>
  );
}

/**
 * Defined outside the components, so every row gets the same function on each render.
 */
const openProfile = (userId: string) => goTo('Profile', { userId });

const styles = StyleSheet.create({
  head: { paddingTop: Space.M, gap: Space.S },
  count: { paddingHorizontal: Space.M },
});
