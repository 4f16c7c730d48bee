import { useEffect } from 'react';
import { services } from '@/base/services';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioIsMine } from '@/features/studio/engine/public/useStudioIsMine';

/** Adds the studio to error reports. */
export function useStudioInstrumentation({ id, authorId }: Pick<StudioRecord, 'id' | 'authorId'>): void {
  const isHostingStudio = useStudioIsMine({ authorId });
  useEffect(() => {
    const { errors } = services();
    errors.setContext('studio', { isHostingStudio, id, authorId });
    return () => errors.setContext('studio', null);
  }, [isHostingStudio, id, authorId]);
}
