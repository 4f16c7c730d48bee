import { isRouteOpen } from '@/base/navigation/navigate';
import { showToast } from '@/ui/notices/toasts';

/** Returns true, and shows a toast, if a link would take the user away from their own running studio. */
export function refuseWhilePlaying(): boolean {
  if (!isRouteOpen('StudioPerformance')) return false;
  showToast({ body: 'End your studio first to open this link.', isError: true });
  return true;
}
