import { DrawerActions } from '@react-navigation/native';
import { navigationRef } from './navigationRef';

/** Opens or closes the side drawer of the home frame. */
export function toggleDrawer(): void {
  if (navigationRef.isReady()) navigationRef.dispatch(DrawerActions.toggleDrawer());
}
