import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioUpdate } from '@/studio/engine/public/useStudioUpdate';
import { useToasts } from '@/ui/notices/useToasts';

/** Lets the player rest, and says so when the studio goes on being heard. */
export function useTakeBreak(studio: StudioRecord): (onDone?: () => void) => void {
  const { onBreakStudio } = useStudioUpdate();
  const { onShowError } = useToasts();
  return (onDone) =>
    onBreakStudio(studio, new Date(), onDone, () =>
      onShowError('Unable to start the break. Please try again.', true),
    );
}
