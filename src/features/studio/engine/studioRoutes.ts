import { closeToTabs, goTo, removeRoute, replaceFrom, routeKeyOf } from '@/base/navigation/navigate';
import { track } from '@/base/tracking/track';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import type { DockState } from './DockedStudio';

/** The moves between a studio's routes that follow its state rather than a tap. */

const playerRouteKey = () => routeKeyOf('StudioPerformance') ?? routeKeyOf('StudioDemo');

export const isPlayerOpen = (): boolean => playerRouteKey() !== undefined;

export function closePlayer(): void {
  const key = playerRouteKey();
  if (key) removeRoute(key);
}

/** The break takes the place of whatever was open above the player's studio, or with `isOnTop` only covers it. */
export function showBreak(studioId: string, isOnTop: boolean): void {
  const key = playerRouteKey();
  if (!key || routeKeyOf('StudioPlayerBreak')) return;
  if (isOnTop) goTo('StudioPlayerBreak', { studioId });
  else replaceFrom(key, 'StudioPlayerBreak', { studioId }, { isAbove: true });
}

export function closeBreak(): void {
  const key = routeKeyOf('StudioPlayerBreak');
  if (key) removeRoute(key);
}

/** The player sees what the studio has brought. */
export function showPlayerEnd(studioId: string): void {
  const key = playerRouteKey();
  if (key) replaceFrom(key, 'StudioCompleteStats', { studioId });
  else goTo('StudioCompleteStats', { studioId });
}

/** The listener is carried on to the next studio, or sees how this one was. */
export function showListenerEnd(studio: StudioRecord, dockState: DockState, meUid: string): void {
  if (studio.nextStudioId || dockState === 'expanded') closeToTabs();
  if (studio.nextStudioId) {
    track('Studio Joined', { userId: meUid, source: 'teleport', previewTime: 0 });
  } else if (studio.authorId === meUid) {
    showPlayerEnd(studio.id);
  } else {
    goTo('StudioCompleteListenerSummary', { studioId: studio.id });
  }
}
