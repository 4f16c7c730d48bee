import { useCallback, useSyncExternalStore } from 'react';
import { isRouteOpen } from './navigate';
import { watchRoutes } from './navigationRef';
import type { RouteName } from './RootParams';

/** Whether the root stack contains this route, in front or covered. */
export function useIsRouteOpen(name: RouteName): boolean {
  return useSyncExternalStore(
    watchRoutes,
    useCallback(() => isRouteOpen(name), [name]),
  );
}
