import { createContext, useContext } from 'react';
import type { DockedStudio } from './DockedStudio';
import type { PlayedStudio } from './PlayedStudio';
import type { StudioEngine } from './StudioEngine';

export interface StudioEngines {
  engine: StudioEngine;
  docked: DockedStudio;
  played: PlayedStudio;
}

export const StudioEngineContext = createContext<StudioEngines | undefined>(undefined);

export function useStudioEngine(): StudioEngines {
  const engines = useContext(StudioEngineContext);
  if (!engines) throw new Error('There are no studios outside the signed-in tree.');
  return engines;
}
