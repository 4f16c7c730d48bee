import { useEffect, useEffectEvent } from 'react';
import { leaveDialogs } from '@/base/navigation/dialogs';
import { closeDrawer } from '@/base/navigation/drawer';
import { isRouteOpen } from '@/base/navigation/navigate';
import { showToast } from '@/ui/notices/toasts';
import { closeSheets } from '@/ui/sheets/closeSheets';
import { getInitialURL, subscribe } from './incomingLinks';

/** Calls back with the link that opened the app, if there is one, and with each later link. */
export function useIncomingLinks(onLink: (url: string) => void): void {
  const open = useEffectEvent(onLink);
  useEffect(() => {
    let isGone = false;
    void getInitialURL().then((url) => {
      if (url && !isGone) open(url);
    });
    const stop = subscribe((url) => open(url));
    return () => {
      isGone = true;
      stop();
    };
  }, []);
}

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
