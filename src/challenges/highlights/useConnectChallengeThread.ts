/*
 * Loads replies into the thread store, one page per `read`: on mount, at the end of the list, or
 * on a retry. Refs hold the position between pages, while `state` tells the screen how the reading
 * stands.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useThreadStore } from '@/chat/public/useThreadStore';
import { getChallengeReplies } from '@/data/challenges/challengeHighlights';
import { joinReplies } from './joinReplies';

/** Reads the replies of an open thread page by page, the oldest first, and closes it with its screen. */
export function useConnectChallengeThread(challengeId: string, threadId: string) {
  const queryClient = useQueryClient();
  const lastRead = useRef<string>(undefined);
  const hasNext = useRef(false);
  const [state, setState] = useState<'reading' | 'ended' | 'failed'>('reading');

  const read = useCallback(async () => {
    // Cleared before the request, so that reaching the end again during a read, or after a failed
    // one, doesn't start another.
    hasNext.current = false;
    setState('reading');
    try {
      const page = await getChallengeReplies(queryClient, challengeId, threadId, lastRead.current);
      // Moves on only after a successful read, so a retry asks for the same page again.
      lastRead.current = page._lastId ?? lastRead.current;
      hasNext.current = !page._isEnded;
      // Replies whose ids were marked as removed are left out, or a page read earlier could bring
      // them back.
      useThreadStore.getState().updateThread(threadId, ({ replies, removedIds }) => ({
        replies: joinReplies(
          replies,
          page._array.filter(({ id }) => !removedIds.includes(id)),
        ),
      }));
      if (page._isEnded) setState('ended');
    } catch {
      setState('failed');
    }
  }, [queryClient, challengeId, threadId]);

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
