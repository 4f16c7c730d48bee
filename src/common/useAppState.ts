import { useState } from 'react';
import { useOnAppStateChanged } from './useOnAppStateChanged';

export function useAppState(): { isAppActive: boolean } {
  const [isAppActive, setIsAppActive] = useState(true);
  useOnAppStateChanged(setIsAppActive);
  return { isAppActive };
}
