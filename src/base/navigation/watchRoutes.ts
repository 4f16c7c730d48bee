import { navigationRef } from './navigationRef';

export const watchRoutes = (onChange: () => void): (() => void) =>
  navigationRef.addListener('state', onChange);
