import { useEffect } from 'react';
import { watchTabVisits } from '@/base/navigation/navigate';
import { useDockedStudio } from '@/features/studio/engine/public/useDockedStudio';

/** The page of the studio that the user listens to lies over the tabs, so what leads to one of these minimizes it. */
export function useMinimizeForTabs(): void {
  const { updateDockState } = useDockedStudio();
  useEffect(() => watchTabVisits(() => updateDockState('docked')), [updateDockState]);
}
