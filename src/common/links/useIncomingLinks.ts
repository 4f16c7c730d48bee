import { useEffect, useEffectEvent } from 'react';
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
