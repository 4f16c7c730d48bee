import { type PropsWithChildren, Suspense, use, useEffect, useState } from 'react';

const NEVER = new Promise<never>(() => undefined);

function Content({ isFrozen, children }: PropsWithChildren<{ isFrozen: boolean }>) {
  if (isFrozen) use(NEVER);
  return children;
}

/**
 * While frozen, its content is hidden and not drawn again, but keeps its state and subscriptions. The screens'
 * library freezes by throwing a promise: with two pages frozen React then tries again without end.
 */
export function Freezable({ isFrozen, children }: PropsWithChildren<{ isFrozen: boolean }>) {
  // The content is drawn once more before, to learn that it has lost the focus.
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
