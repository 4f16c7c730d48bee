import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioUpdate } from '@/features/studio/engine/public/studioHooks';
import { useToasts } from '@/ui/notices/useToasts';

export function useMakeStudioPublic(studio: StudioRecord): () => Promise<void> {
  const { onPublicStudio } = useStudioUpdate();
  const { onShowToast, onShowError } = useToasts();
  return async () => {
    if ((await onPublicStudio(studio)) === 'written') onShowToast('Your studio is now public', true);
    else onShowError('Unable to make your studio public. Please try again.', true);
  };
}
