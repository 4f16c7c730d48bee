import { useEffect, useEffectEvent } from 'react';

interface List {
  data?: readonly unknown[] | null;
  onEndReached?: (() => void) | null;
}

/** Lists don't report the end of an empty page, although the next page may have rows. */
export function useEndOfEmptyList({ data, onEndReached }: List, isEnded: boolean): void {
  const reportEnd = useEffectEvent(() => {
    if (!data?.length && !isEnded) onEndReached?.();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page that comes may be empty
  useEffect(() => reportEnd(), [data]);
}
