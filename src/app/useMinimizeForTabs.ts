import { useEffect } from 'react';
import { watchTabVisits } from '@/base/navigation/navigate';
import { useDockedStudio } from '@/features/studio/engine/public/useDockedStudio';

/** An expanded studio covers the tabs, so it is minimized whenever one of them is opened. */
export function useMinimizeForTabs(): void {
  const { updateDockState } = useDockedStudio();
  useEffect(() => watchTabVisits(() => updateDockState('docked')), [updateDockState]);
}
