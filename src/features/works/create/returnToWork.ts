import { goTo, removeRoute } from '@/base/navigation/navigate';

/** Back to the work's page with all that stands above it; where there is none, it takes this route's place. */
export function returnToWork(songId: string, routeKey: string): void {
  goTo('Work', { songId });
  removeRoute(routeKey);
}
