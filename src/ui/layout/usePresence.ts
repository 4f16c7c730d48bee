import { useEffect, useState } from 'react';

/** True while something is shown and for the time of its closing animation; showing it again in that time keeps it. */
export function usePresence(isShown: boolean, closingMs: number): boolean {
  const [isKept, setKept] = useState(isShown);
  if (isShown && !isKept) setKept(true);

  useEffect(() => {
    if (isShown || !isKept) return;
    const timer = setTimeout(() => setKept(false), closingMs);
    return () => clearTimeout(timer);
  }, [isShown, isKept, closingMs]);

  return isShown || isKept;
}
