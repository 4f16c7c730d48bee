import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import type { StudioEndReason } from '@/data/studios/contract/studioEnd';
import { useStudioUpdate } from '@/features/studio/engine/public/studioHooks';
import { useToasts } from '@/ui/notices/useToasts';

/** The two ways in which a player ends a studio. If one fails, the studio keeps running and an error is shown. */
export function useEndPerformance({ id }: Pick<StudioRecord, 'id'>) {
  const { onEndStudio, onTeleportStudio } = useStudioUpdate();
  const { onShowError } = useToasts();
  const tell = (outcome: 'written' | { error: string }) => {
    if (outcome !== 'written') onShowError(outcome.error, true);
  };
  return {
    /** `delay` is in milliseconds. The player is muted at once. */
    end: (reason?: StudioEndReason, delay?: number): void =>
      void onEndStudio(id, reason, undefined, delay).then(tell),
    teleport: (next: { id: string; authorId: string }): void =>
      void onTeleportStudio(id, next.id, next.authorId).then(tell),
  };
}
