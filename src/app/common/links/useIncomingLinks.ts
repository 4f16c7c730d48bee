import { useEffect, useRef } from 'react';
import { getInitialURL, subscribe } from './incomingLinks';

/** Calls back with the link that opened the app, if there is one, and with each later one. */
export function useIncomingLinks(onLink: (url: string) => void): void {
  const latest = useRef(onLink);
  useEffect(() => {
    latest.current = onLink;
  });
  useEffect(() => {
    let isGone = false;
    void getInitialURL().then((url) => {
      if (url && !isGone) latest.current(url);
    });
    const stop = subscribe((url) => latest.current(url));
    return () => {
      isGone = true;
      stop();
    };
  }, []);
}
