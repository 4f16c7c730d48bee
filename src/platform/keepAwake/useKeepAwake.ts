import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { useEffect, useId } from 'react';

const ignore = () => undefined;

/** Keeps the screen from going dark while the caller is there; where it can't be had, nothing happens. */
export function useKeepAwake(): void {
  const tag = useId();
  useEffect(() => {
    const activation = activateKeepAwakeAsync(tag).catch(ignore);
    // A browser refuses to let go of what it hasn't granted yet.
    return () => void activation.then(() => deactivateKeepAwake(tag)).catch(ignore);
  }, [tag]);
}
