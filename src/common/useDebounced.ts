import { useEffect, useMemo, useRef } from 'react';

export function useDebounced<Args extends unknown[]>(run: (...args: Args) => void, waitMs: number) {
  const latest = useRef(run);
  useEffect(() => {
    latest.current = run;
  });
  const debounced = useMemo(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    return {
      call(...args: Args) {
        clearTimeout(timer);
        timer = setTimeout(() => latest.current(...args), waitMs);
      },
      cancel: () => clearTimeout(timer),
    };
  }, [waitMs]);
  useEffect(() => debounced.cancel, [debounced]);
  return debounced;
}
