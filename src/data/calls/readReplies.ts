import type { QueryClient } from '@tanstack/react-query';
import type { ArrayPage } from '@/data/cache/ArrayPage';
import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';
import { readMessages } from './readMessages';

/** A page of the replies below a stored message: the oldest first, or the newest ("desc"). */
export async function readReplies(
  queryClient: QueryClient,
  headPath: string,
  order: 'asc' | 'desc',
  afterId?: string | null,
): Promise<ArrayPage<LoungeMessageRecord>> {
  const headId = headPath.slice(headPath.lastIndexOf('/') + 1);
  const page = await readMessages(
    queryClient,
    {
      collection: `${headPath}/thread_replies`,
      where: [['isRemoved', '==', false]],
      orderBy: [['timeCreated', order]],
    },
    afterId,
  );
  return { ...page, _array: page._array.map((reply) => ({ ...reply, firestoreId: headId, isReply: true })) };
}
