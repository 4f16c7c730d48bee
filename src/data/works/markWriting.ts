import { rememberTime } from '@/data/calls/orFind';
import type { SentWorkPost, SentWorkQuestion } from '@/data/works/contract/WorkPostItem';
import { randomUuid } from '@/platform/device/randomUuid';

/** Makes a new post or question of the user recognisable, in case the answer to its request gets lost. */
export function markWriting(uid: string, { body, mediaUrls = [] }: { body: string; mediaUrls?: string[] }) {
  const isNew = rememberTime();
  const requestId = randomUuid();
  return {
    requestId,
    hasArrived(row: SentWorkPost | SentWorkQuestion): boolean {
      if (row.requestId) return row.requestId === requestId;
      // A backend that doesn't keep the id leaves only the words and the time.
      return (
        row.authorId === uid &&
        row.body === body &&
        String(row.mediaUrls ?? []) === String(mediaUrls) &&
        isNew(row.timeCreated)
      );
    },
  };
}
