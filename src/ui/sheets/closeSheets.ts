import { useEffect, useEffectEvent } from 'react';

const closers = new Set<() => void>();

/** Lets `closeSheets` close this one while it is open. */
export function useSheetCloser(isOpen: boolean, onClose: () => void): void {
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (!isOpen) return;
    const run = () => close();
    closers.add(run);
    return () => void closers.delete(run);
  }, [isOpen]);
}

/** Closes every open sheet and dialog that the user may leave, as the back action would. */
export function closeSheets(): void {
  for (const close of [...closers]) close();
}
