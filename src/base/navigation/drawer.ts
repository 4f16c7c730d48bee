import { DrawerActions } from '@react-navigation/native';
import { navigationRef } from './navigationRef';

/** Opens or closes the side drawer of the home frame. */
export function toggleDrawer(): void {
  if (navigationRef.isReady()) navigationRef.dispatch(DrawerActions.toggleDrawer());
}

/** Also while another page lies over the home frame. */
export function closeDrawer(): void {
  if (!navigationRef.isReady()) return;
  const home = navigationRef.getRootState()?.routes.find(({ name }) => name === 'LoggedInDrawer');
  const target = home?.state?.key;
  if (target) navigationRef.dispatch({ ...DrawerActions.closeDrawer(), target });
}
