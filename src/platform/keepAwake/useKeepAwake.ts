import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { useEffect, useId } from 'react';

const ignore = () => undefined;

/** Keeps the screen on while the component is mounted, if the device allows it. */
export function useKeepAwake(): void {
  const tag = useId();
  useEffect(() => {
    const activation = activateKeepAwakeAsync(tag).catch(ignore);
    // A browser refuses to release a lock that it hasn't granted yet.
    return () => void activation.then(() => deactivateKeepAwake(tag)).catch(ignore);
  }, [tag]);
}
