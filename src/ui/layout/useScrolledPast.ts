import { useCallback, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** Whether the list that uses `handleScroll` has scrolled past `height`. Renders again only when that changes. */
export function useScrolledPast(height: number) {
  const [isPast, setPast] = useState(false);
  const handleScroll = useCallback(
    (event: NativeSyntheticEvent<NativeScrollEvent>) => setPast(event.nativeEvent.contentOffset.y > height),
    [height],
  );
  return { isPast, handleScroll };
}
