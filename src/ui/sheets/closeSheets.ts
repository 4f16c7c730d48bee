import { useEffect, useEffectEvent } from 'react';

const closers = new Set<() => void>();

/** Registers an open sheet, so that `closeSheets` can close it. */
export function useSheetCloser(isOpen: boolean, onClose: () => void): void {
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (!isOpen) return;
    const run = () => close();
    closers.add(run);
    return () => void closers.delete(run);
  }, [isOpen]);
}

/** Closes every open sheet and dialog that the user is allowed to close, as the back action would. */
export function closeSheets(): void {
  for (const close of [...closers]) close();
}
