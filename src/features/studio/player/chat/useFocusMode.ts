import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioUpdate } from '@/features/studio/engine/public/studioHooks';
import { useToasts } from '@/ui/notices/useToasts';

export function useFocusMode(studio: StudioRecord) {
  const { onFocusStudio } = useStudioUpdate();
  const { onShowError } = useToasts();
  return async (isFocus: boolean, onDone?: () => void): Promise<void> => {
    if ((await onFocusStudio(studio, isFocus, onDone)) === 'failed') {
      onShowError('Unable to change the focus mode. Please try again.', true);
    }
  };
}
