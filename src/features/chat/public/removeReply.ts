import { dbUpdate, type WriteOutcome } from '@/base/dbUpdate';
import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';
import { useThreadStore } from './useThreadStore';

/** Takes a reply out of its open thread at once; one that can't be removed comes back. */
export async function removeReply(headPath: string, reply: LoungeMessageRecord): Promise<WriteOutcome> {
  const { id, firestoreId: threadId } = reply;
  const { updateThread, addReplies } = useThreadStore.getState();
  updateThread(threadId, ({ replies, removedIds }) => ({
    replies: replies.filter((other) => other.id !== id),
    removedIds: [...removedIds, id],
  }));
  const outcome = await dbUpdate(`${headPath}/thread_replies/${id}`, { isRemoved: true });
  if (outcome === 'failed') {
    updateThread(threadId, ({ removedIds }) => ({ removedIds: removedIds.filter((other) => other !== id) }));
    addReplies(threadId, [reply]);
  }
  return outcome;
}
