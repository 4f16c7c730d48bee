import { leaveDialogs } from '@/base/navigation/dialogs';
import { closeDrawer } from '@/base/navigation/drawer';
import { closeSheets } from '@/ui/sheets/closeSheets';

/** Closes everything that would cover the page to which a link leads. */
export function clearPages(): void {
  leaveDialogs(); // first, because dialogs are routes, and the page beneath may be the linked one
  closeSheets();
  closeDrawer();
}
