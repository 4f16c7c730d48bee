import { leaveDialogs } from '@/base/navigation/dialogs';
import { closeDrawer } from '@/base/navigation/drawer';
import { closeSheets } from '@/ui/sheets/closeSheets';

/** Closes what would lie over the page that a link leads to. */
export function clearPages(): void {
  leaveDialogs(); // first: they are routes, and the page beneath may be the one that is wanted
  closeSheets();
  closeDrawer();
}
