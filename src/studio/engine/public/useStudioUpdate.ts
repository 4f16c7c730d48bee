import { useMemo } from 'react';
import { useStudioEngine } from '../StudioEngineContext';
import { studioWrites } from '../studioWrites';

/** Everything by which a screen starts, changes and ends studios. */
export function useStudioUpdate() {
  const { engine } = useStudioEngine();
  return useMemo(() => studioWrites(engine), [engine]);
}
