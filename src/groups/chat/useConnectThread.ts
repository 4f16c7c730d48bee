/*
 * Gives `useThreadReplies` a reader that fetches a single page of replies and marks it as the
 * last.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';
import { useThreadReplies } from '@/chat/public/useThreadReplies';
import { getThreadReplies } from '@/data/groups/groupMessages';

/** Reads the newest replies to a message; older ones aren't shown. */
export function useConnectThread(groupId: string, threadId: string) {
  const queryClient = useQueryClient();
  // `_isEnded` follows the spread, so it wins over any value in the fetched page.
  const readPage = useCallback(
    async () => ({ ...(await getThreadReplies(queryClient, groupId, threadId)), _isEnded: true }),
    [queryClient, groupId, threadId],
  );
  return useThreadReplies(threadId, readPage);
}
