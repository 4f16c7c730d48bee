import { useCallback, useEffect, useRef } from 'react';

/**
 * Gives a function that passes a promise on while the component is on screen. One that settles later runs
 * `onLateSettle` alone.
 */
export function usePromiseIfMounted() {
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return useCallback(
    <T>(promise: Promise<T>, onLateSettle?: () => void): Promise<T> =>
      new Promise((resolve, reject) => {
        const ifMounted =
          <V>(settle: (value: V) => void) =>
          (value: V) =>
            isMounted.current ? settle(value) : onLateSettle?.();
        promise.then(ifMounted(resolve), ifMounted(reject));
      }),
    [],
  );
}
