import { dbUpdate, type WriteOutcome } from '@/base/dbUpdate';
import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';
import { useThreadStore } from './useThreadStore';

/** Optimistic update: the reply leaves its open thread at once, and returns if the removal fails. */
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
