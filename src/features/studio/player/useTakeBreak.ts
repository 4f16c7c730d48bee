import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioUpdate } from '@/features/studio/engine/public/studioHooks';
import { useToasts } from '@/ui/notices/useToasts';

export function useTakeBreak(studio: StudioRecord): () => Promise<void> {
  const { onBreakStudio } = useStudioUpdate();
  const { onShowError } = useToasts();
  return async () => {
    if ((await onBreakStudio(studio, new Date())) === 'failed') {
      onShowError('Unable to start the break. Please try again.', true);
    }
  };
}
