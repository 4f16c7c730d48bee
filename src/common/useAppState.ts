import { useEffect, useEffectEvent, useState } from 'react';
import { watchAppState } from '@/platform/appState/appState';

export function useAppState(): { isAppActive: boolean } {
  const [isAppActive, setIsAppActive] = useState(true);
  useOnAppStateChanged(setIsAppActive);
  return { isAppActive };
}

export function useOnAppStateChanged(onChange: (isAppActive: boolean) => void): void {
  const change = useEffectEvent(onChange);
  useEffect(() => watchAppState((isActive) => change(isActive)), []);
}
