import { useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';
import { getChallengeReplies } from '@/data/challenges/challengeHighlights';
import { useThreadReplies } from '@/features/chat/public/useThreadReplies';

/** Loads all replies to a highlight page by page, oldest first. */
export function useConnectChallengeThread(challengeId: string, threadId: string) {
  const queryClient = useQueryClient();
  const readPage = useCallback(
    (afterId?: string) => getChallengeReplies(queryClient, challengeId, threadId, afterId),
    [queryClient, challengeId, threadId],
  );
  return useThreadReplies(threadId, readPage);
}
