import { useCallback, useSyncExternalStore } from 'react';
import { isRouteOpen } from './navigate';
import type { RouteName } from './RootParams';
import { watchRoutes } from './watchRoutes';

/** Whether the root stack holds a route of this name, in front or covered. */
export function useIsRouteOpen(name: RouteName): boolean {
  return useSyncExternalStore(
    watchRoutes,
    useCallback(() => isRouteOpen(name), [name]),
  );
}
