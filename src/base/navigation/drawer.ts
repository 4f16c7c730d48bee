import { DrawerActions } from '@react-navigation/native';
import { navigationRef } from './navigationRef';

export function toggleDrawer(): void {
  if (navigationRef.isReady()) navigationRef.dispatch(DrawerActions.toggleDrawer());
}

/** Also works while another page covers the tabs. */
export function closeDrawer(): void {
  if (!navigationRef.isReady()) return;
  const home = navigationRef.getRootState()?.routes.find(({ name }) => name === 'LoggedInDrawer');
  const target = home?.state?.key;
  if (target) navigationRef.dispatch({ ...DrawerActions.closeDrawer(), target });
}
