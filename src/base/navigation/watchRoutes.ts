import { navigationRef } from './navigationRef';

/** Calls back at every change of the routes. */
export const watchRoutes = (onChange: () => void): (() => void) =>
  navigationRef.addListener('state', onChange);
