import { useMemo } from 'react';
import { useStudioEngine } from '@/features/studio/engine/StudioEngineContext';
import { studioWrites } from '@/features/studio/engine/studioWrites';

/** The operations with which screens start, change and end studios. */
export function useStudioUpdate() {
  const { engine } = useStudioEngine();
  return useMemo(() => studioWrites(engine), [engine]);
}
