/*
 * Shows one highlight with its replies, and lets the user answer, like and delete. The highlight
 * isn't fetched here: it has to be in the thread store under the route's `threadId` before this
 * screen opens. The outer component checks for that, and the inner one connects the thread, which
 * loads replies into the same store and so renders the list again. Sending a reply also makes the
 * list scroll to its end.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { goBack, goTo } from '@/app/base/navigation/navigate';
import type { ChallengeParams } from '@/app/base/navigation/RootParams';
import { LoungeInput } from '@/chat/public/LoungeInput';
import { LoungeMessage } from '@/chat/public/LoungeMessage';
import { LoungeMessageOptions } from '@/chat/public/LoungeMessageOptions';
import { ThreadMessage } from '@/chat/public/ThreadMessage';
import { type Thread, useThreadStore } from '@/chat/public/useThreadStore';
import { useChallengeQuery } from '@/data/challenges/challengeRecord';
import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';
import { KeyboardPage } from '@/ui/layout/KeyboardPage';
import { OKA } from '@/ui/OKA';
import { Space } from '@/ui/theme/Space';
import { useChallengeMessageUpdate } from './useChallengeMessageUpdate';
import { useChallengeUpdate } from './useChallengeUpdate';
import { useConnectChallengeThread } from './useConnectChallengeThread';
import { useReplyInSight } from './useReplyInSight';

/** A highlight and the answers to it. */
export function ChallengeReplyScreen({ challengeId }: { challengeId: string }) {
  const { threadId } = useRoute<RouteProp<ChallengeParams, 'Challenge Reply'>>().params;
  const thread = useThreadStore(({ threads }) => threads[threadId]);
  // After a reload nobody has given the highlight.
  const isLost = thread === undefined;
  // Leaving has to wait for an effect, because navigating is a side effect that rendering must not
  // have. Until then the empty page below is shown.
  useEffect(() => {
    if (isLost) goBack();
  }, [isLost]);
  return thread ? <ChallengeThread challengeId={challengeId} thread={thread} /> : <OKA.Page />;
}

/**
 * Split from the screen so that its hooks run only with a thread that exists. Unmounting it
 * removes the thread from the store.
 */
function ChallengeThread({ challengeId, thread }: { challengeId: string; thread: Thread }) {
  const { threadMessage, replies } = thread;
  const threadId = threadMessage.id;
  const { data: challenge } = useChallengeQuery(challengeId);
  // Spread into the list below, where `onEndReached` reads the next page and `onRetry` is set only
  // after a failed read.
  const connected = useConnectChallengeThread(challengeId, threadId);
  const { onLikeHighlight, onChallengeHighlightRemove } = useChallengeUpdate();
  const { onReplyCreate, onReplyRemove } = useChallengeMessageUpdate(challengeId);
  const list = useRef<FlashListRef<LoungeMessageRecord>>(null);
  // Until the last page has been read, each change of `replies` scrolls to the end again, since
  // older pages may still arrive. Once `isEnded` is true, one scroll ends the following.
  const { follow, stopFollowing } = useReplyInSight(list, replies, connected.isEnded);
  const [isFocus, setIsFocus] = useState(false);
  // Never cleared: closing the sheet changes only `isSheetOpen`, so the options stay mounted with
  // the message they were opened for.
  const [selected, setSelected] = useState<LoungeMessageRecord>();
  const [isSheetOpen, setSheetOpen] = useState(false);
  const select = (message: LoungeMessageRecord) => {
    setSelected(message);
    setSheetOpen(true);
  };

  const remove = async (message: LoungeMessageRecord) => {
    // A thread has the id of its highlight, so a different id means a reply. In thread "h1",
    // deleting message "r7" removes that reply and the screen stays; deleting "h1" removes the
    // highlight itself.
    if (message.id !== threadId) return onReplyRemove(threadId, message);
    // Without its highlight there is nothing left to show here. After a failure the screen stays,
    // so the user can try again.
    if ((await onChallengeHighlightRemove(challengeId, threadId)) !== 'failed') goBack();
  };

  return (
    <OKA.Page>
      <OKA.NavTop
        isSmall
        noScroll
        title="Thread"
        body={challenge?.name}
        icon="DotsHorizontal"
        onPressLabel={() => select(threadMessage)}
      />
      <KeyboardPage>
        <OKA.List
          {...connected}
          ref={list}
          width="100%"
          data={replies}
          keyExtractor={({ id }) => id}
          keyboardShouldPersistTaps="handled"
          onScrollBeginDrag={stopFollowing}
          ItemSeparatorComponent={OKA.Space.S}
          renderItem={({ item }) => (
            <LoungeMessage
              isFullDate
              message={item}
              prevUser=""
              onLongPress={select}
              onNavUser={openProfile}
            />
          )}
          ListHeaderComponent={
            <View style={styles.head}>
              <ThreadMessage
                message={threadMessage}
                onNavUser={openProfile}
                onLike={(highlight) => onLikeHighlight(challengeId, highlight)}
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
          ListEmptyComponent={<View />}
          ListFooterComponent={<OKA.Space.M />}
        />
        <LoungeInput
          placeholder="Add a reply"
          isFocus={isFocus}
          setIsFocus={setIsFocus}
          onSubmit={async (body, messageType) => {
            // Must come before the await: the list checks the flag when `replies` changes, which
            // may happen while the reply is still being sent.
            follow();
            const outcome = await onReplyCreate(threadId, body, messageType);
            // Only a missing highlight gets its own message; any other outcome goes to the input
            // as it is.
            return outcome === 'missing' ? { error: 'This highlight has been removed' } : outcome;
          }}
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
          channel={`challenge.${challengeId}`}
          isAdmin={challenge?.self?.isAdmin ?? false}
          onPressDelete={() => remove(selected)}
        />
      )}
    </OKA.Page>
  );
}

/**
 * Kept outside the component, so that the rows get the same function on every render.
 */
const openProfile = (userId: string) => goTo('Profile', { userId });

const styles = StyleSheet.create({
  head: { paddingTop: Space.M, gap: Space.S },
  count: { paddingHorizontal: Space.M },
});
