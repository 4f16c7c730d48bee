import { useEffect, useRef, useState } from 'react';
import { useDebounced } from '@/common/useDebounced';

const SETTLE_MS = 500;

/** Debounces the text to search with, unless it was searched before and its results are cached. */
export function useDebouncedSearchString(text: string) {
  const settled = useRef(new Set([text]));
  const [search, setSearch] = useState(text);
  const [isPending, setIsPending] = useState(false);
  const settle = useDebounced((next: string) => {
    settled.current.add(next);
    setSearch(next);
    setIsPending(false);
  }, SETTLE_MS);

  useEffect(() => {
    if (settled.current.has(text)) {
      settle.cancel();
      setSearch(text);
      setIsPending(false);
    } else {
      setIsPending(true);
      settle.call(text);
    }
  }, [text, settle]);

  const cancel = () => {
    settle.cancel();
    setIsPending(false);
  };
  return { search, isWaiting: isPending, cancel };
}
