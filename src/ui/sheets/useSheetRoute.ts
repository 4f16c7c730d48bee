import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { removeRoute } from '@/base/navigation/navigate';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { ANIMATION_DURATION_MS } from './BaseSheet';

export interface SheetRoute {
  isOpen: boolean;
  isInFront: boolean;
  /** Slides the sheet away, removes its route, then runs `next`. */
  close(next?: () => void): void;
}

/** For a route whose screen is only a sheet. */
export function useSheetRoute(): SheetRoute {
  const { key } = useRoute();
  const isInFront = useScreenFocus();
  const [closing, setClosing] = useState<{ next?: () => void }>();
  useEffect(() => {
    if (!closing) return;
    const timer = setTimeout(() => {
      removeRoute(key);
      closing.next?.();
    }, ANIMATION_DURATION_MS);
    return () => clearTimeout(timer);
  }, [closing, key]);
  return { isOpen: !closing, isInFront, close: (next) => setClosing((first) => first ?? { next }) };
}
