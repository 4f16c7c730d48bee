import { leaveDialogs } from '@/base/navigation/dialogs';
import { closeDrawer } from '@/base/navigation/drawer';
import { isRouteOpen } from '@/base/navigation/navigate';
import { showToast } from '@/ui/notices/toasts';
import { closeSheets } from '@/ui/sheets/closeSheets';

/** Returns true, and shows a toast, if a link would take the user away from their own running studio. */
export function refuseWhilePlaying(): boolean {
  if (!isRouteOpen('StudioPerformance')) return false;
  showToast({ body: 'End your studio first to open this link.', isError: true });
  return true;
}

/** Closes everything that would cover the page to which a link leads. */
export function clearPages(): void {
  leaveDialogs(); // first, because dialogs are routes, and the page beneath may be the linked one
  closeSheets();
  closeDrawer();
}
