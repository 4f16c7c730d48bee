import { closeDrawer } from '@/app/base/navigation/drawer';
import { closeSheets } from '@/ui/sheets/closeSheets';

/** Closes what would lie over the page that a link leads to. */
export function clearPages(): void {
  closeSheets();
  closeDrawer();
}
