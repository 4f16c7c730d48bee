import { type PropsWithChildren, Suspense, use, useEffect, useState } from 'react';

const NEVER = new Promise<never>(() => undefined);

function Content({ isFrozen, children }: PropsWithChildren<{ isFrozen: boolean }>) {
  if (isFrozen) use(NEVER);
  return children;
}

/**
 * While frozen, the content is hidden and doesn't render again, but keeps its state and subscriptions. The
 * navigation library's own freezing throws a promise, and with two frozen pages React then retries endlessly.
 */
export function Freezable({ isFrozen, children }: PropsWithChildren<{ isFrozen: boolean }>) {
  // The content renders once more before it freezes, to learn that it has lost the focus.
  const [isSettled, setIsSettled] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsSettled(isFrozen));
    return () => clearTimeout(timer);
  }, [isFrozen]);
  return (
    <Suspense>
      <Content isFrozen={isFrozen && isSettled}>{children}</Content>
    </Suspense>
  );
}
