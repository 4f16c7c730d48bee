import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { closePage, goTo } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { track } from '@/base/tracking/track';
import { invalidateKeys } from '@/data/cache/cacheUpdates';
import { deleteGroupFromCache, MY_GROUPS_KEY } from '@/data/groups/groupLists';
import { getGroupMembersKey } from '@/data/groups/groupMembers';
import {
  getGroupPermissionsKey,
  readGroupPermissions,
  useGroupPermissionsQuery,
} from '@/data/groups/groupPermissions';
import { getGroupKey, useGroupQuery } from '@/data/groups/groupRecord';
import { invalidateGroupStudios } from '@/data/groups/groupStudios';
import { useMe } from '@/data/users/MeContext';
import { useChatroom } from '@/features/chat/public/useChatroomStore';
import { useConnectChatroomPresence } from '@/features/chat/public/useConnectChatroomPresence';
import { GroupActivityContent } from '@/features/groups/activity/GroupActivityContent';
import { StudiosGroupView } from '@/features/groups/activity/StudiosGroupView';
import { type GroupPage, NavLounge } from '@/features/groups/NavLounge';
import type { Timetoken } from '@/platform/messaging/Messaging';
import { QueryResult } from '@/ui/layout/QueryResult';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { isAtBeginning } from '@/ui/lists/LayoutList';
import { OKA } from '@/ui/OKA';
import { GroupChatContent, type MessageList } from './GroupChatContent';
import { useUnread } from './useUnread';

/** How long it may take until the membership of a user who has just joined is stored. */
const GRACE_MS = 2000;
const ANIMATION_MS = 400;

/** A group's chat, its live studios and its weekly activity. */
export function GroupChatScreen() {
  const { groupId } = useRoute<RouteProp<RootParams, 'GroupChat'>>().params;
  const queryClient = useQueryClient();
  const { uid, blocklist } = useMe().me;
  const membership = useMembership(groupId, uid);
  const groupQuery = useGroupQuery({ args: { groupId } });
  const group = groupQuery.data?.data;
  const held = useChatroom(groupId, (chat) => chat.messages);
  // A sender may have been blocked since the messages were loaded.
  const messages = useMemo(
    () => held.filter((message) => !blocklist.includes(message.uid)),
    [held, blocklist],
  );
  const [pageType, setPageType] = useState<GroupPage>('chat');
  const [isFocus, setIsFocus] = useState(false);
  /** The oldest message that has been on screen. */
  const [oldestSeen, setOldestSeen] = useState<Timetoken>();
  const messageList = useRef<MessageList>(null);
  useFocusChangeEffects(groupId, uid, membership.isMember);
  const { unread, readAll } = useUnread({
    groupId,
    uid,
    messages,
    isMember: membership.isMember,
    isAtNewest: () => messageList.current !== null && isAtBeginning(messageList.current),
  });
  const firstUnread = unread.at(-1);
  const isUnreadAbove = firstUnread && oldestSeen && firstUnread.timeToken <= oldestSeen;
  useResetNavigationAnimation();

  useConnectChatroomPresence(groupId, () => {
    deleteGroupFromCache({ queryClient, userId: 'current-user', groupId });
    closePage();
    goTo('MyGroups');
  });

  const { perms } = membership;
  if (!membership.isUnknown && !membership.isMember) return <NotMember />;
  if (membership.isUnknown || !perms || !group) {
    return (
      <OKA.Page center>
        <OKA.NavTop />
        {membership.retry ? (
          <ReadFailed onRetry={membership.retry} />
        ) : membership.isUnknown ? (
          <OKA.Loading />
        ) : (
          <QueryResult queries={[groupQuery]} loading={<OKA.Loading />} />
        )}
      </OKA.Page>
    );
  }
  return (
    <OKA.Page>
      <NavLounge
        group={group}
        groupPerms={perms}
        pageType={pageType}
        setPageType={setPageType}
        isOpen={isFocus}
        listIndex={messages.findLastIndex(({ timeToken }) => oldestSeen && timeToken >= oldestSeen)}
        unreadCount={isUnreadAbove ? unread.length : 0}
        onPressUnread={() =>
          firstUnread &&
          messageList.current?.scrollToItem({ item: firstUnread, animated: true, viewPosition: 0.75 })
        }
      />
      {pageType === 'chat' && (
        <GroupChatContent
          group={group}
          groupPerms={perms}
          messages={messages}
          messageList={messageList}
          firstUnread={firstUnread}
          onSend={readAll}
          onSeen={({ timeToken }) =>
            setOldestSeen((oldest) => (oldest && oldest < timeToken ? oldest : timeToken))
          }
          isFocus={isFocus}
          setIsFocus={setIsFocus}
        />
      )}
      {pageType === 'live' && <StudiosGroupView groupId={groupId} />}
      {pageType === 'activity' && <GroupActivityContent groupId={groupId} isAdmin={perms.isAdmin} />}
    </OKA.Page>
  );
}

const NotMember = () => (
  <OKA.Page center padding="M">
    <OKA.Text.H2 center>Uh oh!</OKA.Text.H2>
    <OKA.Space.S />
    <OKA.Text.Body2 center>You are not a member of this group.</OKA.Text.Body2>
    <OKA.Space.L />
    <OKA.Button.Primary isSmall buttonStyle={{ alignSelf: 'center' }} onPress={closePage}>
      Back to groups
    </OKA.Button.Primary>
  </OKA.Page>
);

/** The membership of a user who has just joined may not be stored yet, so it is read once more. */
function useMembership(groupId: string, uid: string) {
  const queryClient = useQueryClient();
  const { data, isPlaceholderData, isLoadingError, refetch } = useGroupPermissionsQuery({
    args: { groupId, userId: uid },
  });
  const [isGrace, setGrace] = useState(true);
  const isAnswered = data !== undefined && !isPlaceholderData;
  useEffect(() => {
    if (!isAnswered) return;
    const timer = setTimeout(async () => {
      await readGroupPermissions(queryClient, groupId, uid).catch(() => undefined);
      setGrace(false);
    }, GRACE_MS);
    return () => clearTimeout(timer);
  }, [isAnswered, queryClient, groupId, uid]);
  const perms = data?.data;
  const isMember = perms?.isMember === true && !isPlaceholderData;
  return {
    isMember,
    isUnknown: !perms || (!isMember && (isGrace || isPlaceholderData)),
    retry: isLoadingError ? () => refetch() : undefined,
    perms,
  };
}

/** Counts the visit, and refreshes what the pages below show of the group. */
function useFocusChangeEffects(groupId: string, userId: string, isMember: boolean) {
  const queryClient = useQueryClient();
  const isFocused = useScreenFocus();
  useEffect(() => {
    if (isFocused && isMember) track('Group Chat Viewed', { userId, group_id: groupId });
  }, [isFocused, groupId, userId, isMember]);
  useEffect(
    () => () => {
      const keys = [
        getGroupKey(groupId),
        getGroupMembersKey(groupId),
        getGroupPermissionsKey(groupId, userId),
      ];
      invalidateKeys(queryClient, [MY_GROUPS_KEY, ...keys]);
      invalidateGroupStudios(queryClient, groupId);
    },
    [queryClient, groupId, userId],
  );
}

/** A chat that has replaced its preview without an animation still closes with one. */
function useResetNavigationAnimation() {
  const navigation = useNavigation();
  const isFocused = useScreenFocus();
  const { animation } = useRoute<RouteProp<RootParams, 'GroupChat'>>().params;
  const reset = useEffectEvent(() => navigation.setParams({ animation: 'default' } as never));
  useEffect(() => {
    if (!isFocused || animation !== 'none') return;
    const timer = setTimeout(() => reset(), ANIMATION_MS);
    return () => clearTimeout(timer);
  }, [isFocused, animation]);
}
