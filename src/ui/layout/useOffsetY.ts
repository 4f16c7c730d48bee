import { useCallback, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** How far the list that reports to `handleScroll` has scrolled; each step draws the owner again. */
export function useOffsetY() {
  const [offsetY, setOffsetY] = useState(0);
  const handleScroll = useCallback(
    (event: NativeSyntheticEvent<NativeScrollEvent>) => setOffsetY(event.nativeEvent.contentOffset.y),
    [],
  );
  return { offsetY, handleScroll };
}
