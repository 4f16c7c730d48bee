import { useQueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';
import { usePubNub } from '@/common/VirelPubNubProvider';
import { useMe } from '@/data/users/MeContext';
import { groupChatWrites } from '@/features/chat/groupChat/groupChatWrites';

/** Sending, liking, deleting and typing in the chats of groups. */
export function useLoungePubnub() {
  const queryClient = useQueryClient();
  const messaging = usePubNub();
  const { me } = useMe();
  return useMemo(() => groupChatWrites({ queryClient, messaging }, me), [queryClient, messaging, me]);
}
