import { useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useState } from 'react';
import { useThreadStore } from '@/chat/public/useThreadStore';
import { getThreadReplies } from '@/data/groups/groupMessages';

/** Reads the newest replies of an open thread, and closes it with its screen. */
export function useConnectThread(groupId: string, threadId: string) {
  const queryClient = useQueryClient();
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');

  const read = useCallback(async () => {
    setState('loading');
    try {
      const { _array: stored } = await getThreadReplies(queryClient, groupId, threadId);
      const known = new Set(stored.map(({ id }) => id));
      useThreadStore.getState().updateThread(threadId, ({ replies }) => ({
        replies: [...replies.filter(({ id }) => !known.has(id)), ...stored],
      }));
      setState('loaded');
    } catch {
      setState('failed');
    }
  }, [queryClient, groupId, threadId]);

  useEffect(() => {
    void read();
    return () => useThreadStore.getState().removeThread(threadId);
  }, [read, threadId]);
  return { isLoading: state === 'loading', onRetry: state === 'failed' ? read : undefined };
}
