import { useCallback, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** Whether the list that reports to `handleScroll` has scrolled past a height; only a change draws the owner again. */
export function useScrolledPast(height: number) {
  const [isPast, setPast] = useState(false);
  const handleScroll = useCallback(
    (event: NativeSyntheticEvent<NativeScrollEvent>) => setPast(event.nativeEvent.contentOffset.y > height),
    [height],
  );
  return { isPast, handleScroll };
}
