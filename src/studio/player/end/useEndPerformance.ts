/*
 * Binds ending and teleporting to one studio id and sends their failure texts to an error toast.
 * Both callbacks are memoised, so they stay the same until the id or a function they use changes.
 */
import { useCallback } from 'react';
import type { StudioEndReason } from '@/data/studios/contract/StudioEndReason';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioUpdate } from '@/studio/engine/public/useStudioUpdate';
import { useToasts } from '@/ui/notices/useToasts';

/** The two ways in which a player ends a studio. A failed one leaves it running and says so. */
export function useEndPerformance({ id }: Pick<StudioRecord, 'id'>) {
  const { onEndStudio, onTeleportStudio } = useStudioUpdate();
  const { onShowError } = useToasts();
  const end = useCallback(
    (reason?: StudioEndReason) => onEndStudio(id, reason, undefined, (text) => onShowError(text, true)),
    [id, onEndStudio, onShowError],
  );
  const teleport = useCallback(
    (next: { id: string; authorId: string }, onSettled: () => void) =>
      onTeleportStudio(id, next.id, next.authorId, onSettled, (text) => {
        // The caller's onSettled is also handed on directly; calling it here releases a caller
        // that waits for it when teleporting fails.
        onSettled();
        onShowError(text, true);
      }),
    [id, onTeleportStudio, onShowError],
  );
  return { end, teleport };
}
