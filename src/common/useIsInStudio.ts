import { create } from 'zustand';
import { isRouteOpen } from '@/base/navigation/navigate';
import { useIsRouteOpen } from '@/base/navigation/useIsRouteOpen';

/** The docked studio is known only inside the signed-in tree. This store passes it on to code outside. */
export const useDockedFlag = create(() => ({ isDocked: false }));

/** Whether the user is playing in a studio or listening to one. */
export function useIsInStudio(): boolean {
  const isDocked = useDockedFlag((flag) => flag.isDocked);
  return useIsRouteOpen('StudioPerformance') || isDocked;
}

export const isInStudio = (): boolean =>
  useDockedFlag.getState().isDocked || isRouteOpen('StudioPerformance');
