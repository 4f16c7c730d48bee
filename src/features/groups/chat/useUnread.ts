import { useEffect, useEffectEvent, useLayoutEffect, useMemo, useState } from 'react';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { useAppState } from '@/common/useAppState';
import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';
import { getLastOpened, setLastOpened } from '@/data/groups/unreadGroups';
import { useChatroom } from '@/features/chat/public/useChatroomStore';
import { getUnixFromPubnub } from '@/format/dates';
import type { Timetoken } from '@/platform/messaging/Messaging';
import { findUnread, type Visit } from './chatRows';

interface Chat {
  groupId: string;
  uid: string;
  isMember: boolean;
  messages: readonly LoungeMessageRecord[];
  /** Whether the newest message is on screen. */
  isAtNewest: () => boolean;
}

/**
 * The messages that the user hasn't read, newest first. Those that arrive while the chat is on screen count as read.
 * The device remembers the last visit, for the list of groups and the next visit.
 */
export function useUnread({ groupId, uid, isMember, messages, isAtNewest }: Chat) {
  const isFocused = useScreenFocus();
  const { isAppActive } = useAppState();
  const isVisiting = isFocused && isAppActive && isMember;
  const isCurrent = useChatroom(groupId, (chat) => chat.isCurrent);
  const newest = messages.find(({ timeToken }) => timeToken)?.timeToken ?? '';
  const [visit, setVisit] = useState<Visit>();

  const remember = useEffectEvent(() => void setLastOpened(groupId, getUnixFromPubnub(newest)));
  useEffect(() => {
    if (!isVisiting) return;
    let isOver = false;
    void getLastOpened(groupId, (readUntil) => !isOver && setVisit({ readUntil }));
    return () => {
      isOver = true;
      remember();
      setVisit(undefined);
    };
  }, [isVisiting, groupId]);

  const isReady = visit !== undefined && isCurrent;
  const follow = useEffectEvent((until: Timetoken) => {
    if (!visit || (visit.arrivals && !isAtNewest())) return;
    setVisit({ ...visit, arrivals: { after: visit.arrivals?.after ?? until, until } });
    if (visit.arrivals) remember();
  });
  // Before the screen is drawn, or "New" would flash up above each message.
  useLayoutEffect(() => {
    if (isReady) follow(newest);
  }, [isReady, newest]);

  return {
    unread: useMemo(() => findUnread(messages, visit, uid), [messages, visit, uid]),
    /** Called when the user writes: by then they have read everything. */
    readAll: () =>
      setVisit({
        readUntil: getUnixFromPubnub(newest).getTime(),
        arrivals: { after: newest, until: newest },
      }),
  };
}
