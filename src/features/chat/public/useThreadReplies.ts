import { useCallback, useEffect, useRef, useState } from 'react';
import type { ArrayPage } from '@/data/cache/ArrayPage';
import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';
import { useThreadStore } from './useThreadStore';

/**
 * Loads an open thread's replies page by page, and drops the thread on unmount. `readPage` must be stable.
 */
export function useThreadReplies(
  threadId: string,
  readPage: (afterId?: string) => Promise<ArrayPage<LoungeMessageRecord>>,
) {
  const lastRead = useRef<string>(undefined);
  const hasNext = useRef(false);
  const [state, setState] = useState<'reading' | 'ended' | 'failed'>('reading');

  const read = useCallback(async () => {
    hasNext.current = false;
    setState('reading');
    try {
      const page = await readPage(lastRead.current);
      lastRead.current = page._lastId ?? lastRead.current;
      hasNext.current = !page._isEnded;
      useThreadStore.getState().addReplies(threadId, page._array);
      if (page._isEnded) setState('ended');
    } catch {
      setState('failed');
    }
  }, [threadId, readPage]);

  useEffect(() => {
    void read();
    return () => useThreadStore.getState().removeThread(threadId);
  }, [read, threadId]);

  return {
    isEnded: state === 'ended',
    onEndReached: () => {
      if (hasNext.current) void read();
    },
    onRetry: state === 'failed' ? read : undefined,
  };
}
