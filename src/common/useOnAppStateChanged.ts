import { useEffect, useEffectEvent } from 'react';
import { watchAppState } from '@/platform/appState/appState';

export function useOnAppStateChanged(onChange: (isAppActive: boolean) => void): void {
  const change = useEffectEvent(onChange);
  useEffect(() => watchAppState((isActive) => change(isActive)), []);
}
