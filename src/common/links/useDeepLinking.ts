import { goTo, goToTab, isInFront } from '@/base/navigation/navigate';
import type { RouteName } from '@/base/navigation/RootParams';
import { clearPages } from './clearPages';
import { getLinkTarget, type LinkTarget } from './getLinkTarget';
import { refuseWhilePlaying } from './refuseWhilePlaying';
import { useIncomingLinks } from './useIncomingLinks';

/** The table of links ensures that the parameters fit the route. */
const goToLinked = goTo as (name: RouteName, params?: object) => void;

/**
 * The link that opened the app may be reported twice. The second time must not close the invitation, which is
 * a sheet.
 */
const isInvitationOpen = (target: LinkTarget) =>
  'route' in target && target.route === 'AppInviteAccepted' && isInFront(target.route, target.params);

function openLink(url: string) {
  const target = getLinkTarget(url);
  if (!target || ('tab' in target && refuseWhilePlaying())) return;
  if (isInvitationOpen(target)) return;
  clearPages();
  if ('route' in target) goToLinked(target.route, target.params);
  else goToTab(target.tab);
}

export const useDeepLinking = (): void => useIncomingLinks(openLink);
