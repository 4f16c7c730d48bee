import { useEffect, useState } from 'react';

const PATIENCE_MS = 600;

/** True after a moment, for a loading state that shouldn't flicker when the load is fast. */
export function useIsLate(): boolean {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  return isLate;
}
