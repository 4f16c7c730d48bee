import { useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';
import { getThreadReplies } from '@/data/groups/groupMessages';
import { useThreadReplies } from '@/features/chat/public/useThreadReplies';

/** Loads only the newest replies to a message; older ones aren't shown. */
export function useConnectThread(groupId: string, threadId: string) {
  const queryClient = useQueryClient();
  const readPage = useCallback(
    async () => ({ ...(await getThreadReplies(queryClient, groupId, threadId)), _isEnded: true }),
    [queryClient, groupId, threadId],
  );
  return useThreadReplies(threadId, readPage);
}
