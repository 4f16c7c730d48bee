import { useSyncExternalStore } from 'react';
import { frontRouteKey, routeKeyOf } from './navigate';
import { watchRoutes } from './watchRoutes';

const areTabsCovered = () => frontRouteKey() !== routeKeyOf('LoggedInDrawer');

/** Whether another page lies over the tabs. */
export const useAreTabsCovered = (): boolean => useSyncExternalStore(watchRoutes, areTabsCovered);
