import { useEffect, useRef } from 'react';
import { watchAppState } from '@/platform/appState/appState';

/** Calls back at each change between foreground (true) and background. */
export function useOnAppStateChanged(onChange: (isAppActive: boolean) => void): void {
  const latest = useRef(onChange);
  useEffect(() => {
    latest.current = onChange;
  });
  useEffect(() => watchAppState((isActive) => latest.current(isActive)), []);
}
