import { useQueryClient } from '@tanstack/react-query';
import type { WriteOutcome } from '@/base/dbUpdate';
import { handleError } from '@/base/handleError';
import { services } from '@/base/services';
import { getHighlightPath, updateHighlights } from '@/data/challenges/challengeHighlights';
import type { LoungeMessageRecord, LoungeMessageType } from '@/data/contract/HighlightRecord';
import { useMe } from '@/data/users/MeContext';
import { removeReply } from '@/features/chat/public/removeReply';
import { sendReply } from '@/features/chat/public/sendReply';
import { showToast } from '@/ui/notices/toasts';

async function findHighlight(path: string): Promise<WriteOutcome> {
  try {
    const { data } = await services().database.get(path);
    return data && !data.isRemoved ? 'written' : 'missing';
  } catch (error) {
    handleError(error);
    return 'failed';
  }
}

/** Replies in the threads of a challenge's highlights. */
export function useChallengeMessageUpdate(challengeId: string) {
  const queryClient = useQueryClient();
  const { me } = useMe();

  const countReply = (threadId: string, change: 1 | -1) =>
    updateHighlights(queryClient, challengeId, (held) =>
      held.map((highlight) =>
        highlight.id === threadId
          ? { ...highlight, replyCount: Math.max(0, highlight.replyCount + change) }
          : highlight,
      ),
    );

  return {
    /** Resolves to "missing" if the highlight has been removed. */
    async onReplyCreate(
      threadId: string,
      body: string,
      messageType: LoungeMessageType,
    ): Promise<WriteOutcome> {
      const headPath = getHighlightPath(challengeId, threadId);
      const prepareHead = () => findHighlight(headPath);
      const outcome = await sendReply({ threadId, headPath, prepareHead, me, body, messageType });
      if (outcome === 'written') await countReply(threadId, 1);
      return outcome;
    },

    async onReplyRemove(threadId: string, reply: LoungeMessageRecord): Promise<WriteOutcome> {
      const outcome = await removeReply(getHighlightPath(challengeId, threadId), reply);
      if (outcome === 'failed') showToast({ body: 'Unable to delete the message', isError: true });
      else await countReply(threadId, -1);
      return outcome;
    },
  };
}
