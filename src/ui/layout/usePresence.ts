import { useEffect, useState } from 'react';

/**
 * Stays true during the closing animation, so that the content is unmounted only afterwards. Showing it again in that
 * time keeps it mounted.
 */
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
