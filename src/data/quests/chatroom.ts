import { type QueryClient, useMutation, useQueryClient } from '@tanstack/react-query';
import { getQueryKey, type QueryKey } from '@/data/cache/getQueryKey';
import { useVirelQuery } from '@/data/cache/useVirelQuery';
import { makeApiCall } from '@/data/calls/makeApiCall';
import { whenSet } from '@/data/calls/whenSet';
import type { Timetoken } from '@/platform/messaging/Messaging';
import type { ChatroomProfile } from './contract/ChatroomProfile';
import { untilRenewal } from './untilRenewal';

/** Page size of messages, and where the label of unread ones stops counting. */
export const ChatMessagesLimit = 100;

export const convertUnreadCountString = (count: number): number | string =>
  count < ChatMessagesLimit ? count : `${ChatMessagesLimit - 1}+`;

export const getChatroomKey = (chatroomId: string): QueryKey =>
  getQueryKey(['chatrooms', 'chatroomProfile'], { chatroomId });

interface LastRead {
  lastReadMessageId: Timetoken;
}

const getLastReadKey = (chatroomId: string): QueryKey =>
  getQueryKey(['chatrooms', 'lastReadTimetoken'], { chatroomId });

/** The newest message that this device has shown; '' when none is known. */
export const getLastRead = (queryClient: QueryClient, chatroomId: string): Timetoken =>
  queryClient.getQueryData<LastRead>(getLastReadKey(chatroomId))?.lastReadMessageId ?? '';

/** Only ever forward: time tokens are texts of one length. */
export function updateLastReadTimetoken({
  chatroomId,
  timetoken,
  queryClient,
}: {
  chatroomId: string;
  timetoken: Timetoken;
  queryClient: QueryClient;
}): void {
  if (getLastRead(queryClient, chatroomId) >= timetoken) return;
  queryClient.setQueryDefaults(getLastReadKey(chatroomId), { gcTime: Number.POSITIVE_INFINITY });
  queryClient.setQueryData<LastRead>(getLastReadKey(chatroomId), { lastReadMessageId: timetoken });
}

export const getChatroom = (chatroomId: string, token: string, lastReadMessageId?: Timetoken) =>
  makeApiCall(
    'http-postChatroomAction',
    { action: 'get', chatroomId, token, ...whenSet({ lastReadMessageId }) },
    'Unable to get chatroom',
  );

/** What a quest team's chat needs to connect, and how much is unread. `chatroomToken` is the one of `ChatroomAccess`. */
export function useChatroomQuery({
  chatroomId,
  chatroomToken,
}: {
  chatroomId: string;
  chatroomToken: string;
}) {
  const queryClient = useQueryClient();
  return useVirelQuery<ChatroomProfile>(
    getChatroomKey(chatroomId),
    () => getChatroom(chatroomId, chatroomToken, getLastRead(queryClient, chatroomId)),
    {
      refetchOnMount: 'always',
      refetchInterval: ({ state }) => untilRenewal(state.data?.pubnub.tokenExpiry),
    },
  );
}

export const useLeaveChatMutation = () =>
  useMutation({
    mutationFn: ({ chatroomId }: { chatroomId: string }) =>
      makeApiCall('http-postChatroomAction', { action: 'leave', chatroomId }, 'Unable to leave chat'),
  });

export const useUpdateChatNotificationSettingsMutation = () =>
  useMutation({
    mutationFn: (setting: { chatroomId: string; isNotificationsEnabled: boolean }) =>
      makeApiCall(
        'http-postChatroomAction',
        { action: 'update-notifications-enabled', ...setting },
        'Unable to update chat notification settings',
      ),
  });
