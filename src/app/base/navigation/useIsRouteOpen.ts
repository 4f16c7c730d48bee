import { useCallback, useSyncExternalStore } from 'react';
import { isRouteOpen } from './navigate';
import { navigationRef } from './navigationRef';
import type { RouteName } from './RootParams';

const subscribe = (onChange: () => void) => navigationRef.addListener('state', onChange);

/** Whether the root stack holds a route of this name, in front or covered. */
export function useIsRouteOpen(name: RouteName): boolean {
  return useSyncExternalStore(
    subscribe,
    useCallback(() => isRouteOpen(name), [name]),
  );
}
