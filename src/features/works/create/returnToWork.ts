import { goTo, removeRoute } from '@/base/navigation/navigate';

/**
 * Returns to the work's page if it is open, closing what is above. Otherwise the page replaces this route.
 */
export function returnToWork(songId: string, routeKey: string): void {
  goTo('Work', { songId });
  removeRoute(routeKey);
}
