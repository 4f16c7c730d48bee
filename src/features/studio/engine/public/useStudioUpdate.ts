import { useMemo } from 'react';
import { useStudioEngine } from '@/features/studio/engine/StudioEngineContext';
import { studioWrites } from '@/features/studio/engine/studioWrites';

/** Everything by which a screen starts, changes and ends studios. */
export function useStudioUpdate() {
  const { engine } = useStudioEngine();
  return useMemo(() => studioWrites(engine), [engine]);
}
