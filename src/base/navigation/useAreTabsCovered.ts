import { useSyncExternalStore } from 'react';
import { frontRouteKey, routeKeyOf } from './navigate';
import { watchRoutes } from './watchRoutes';

function areTabsCovered(): boolean {
  const tabs = routeKeyOf('LoggedInDrawer');
  return tabs !== undefined && frontRouteKey() !== tabs;
}

export const useAreTabsCovered = (): boolean => useSyncExternalStore(watchRoutes, areTabsCovered);
