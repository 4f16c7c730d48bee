import { create } from 'zustand';
import { isRouteOpen } from '@/base/navigation/navigate';
import { useIsRouteOpen } from '@/base/navigation/useIsRouteOpen';

/** The studio that the user listens to lives below the gate; what stands above it learns of it here. */
export const useDockedFlag = create(() => ({ isDocked: false }));

/** Whether the user plays in a studio or listens to one. */
export function useIsInStudio(): boolean {
  const isDocked = useDockedFlag((flag) => flag.isDocked);
  return useIsRouteOpen('StudioPerformance') || isDocked;
}

export const isInStudio = (): boolean =>
  useDockedFlag.getState().isDocked || isRouteOpen('StudioPerformance');
