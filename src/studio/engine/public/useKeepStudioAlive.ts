import { useEffect } from 'react';
import { type ConnectionError, judgeConnection } from '../connectionError';
import { KeepAlive } from '../KeepAlive';
import { useStudioEngine } from '../StudioEngineContext';

/** Keeps the backend told that the studio is open, and the caller's connection error up to date. */
export function useKeepStudioAlive(
  studioId: string,
  setError: (change: (current: ConnectionError | undefined) => ConnectionError | undefined) => void,
): void {
  const { engine } = useStudioEngine();
  useEffect(() => {
    const { host, actions } = engine;
    const keepAlive = new KeepAlive(host, actions, studioId, (health) =>
      setError((current) => judgeConnection(health, current)),
    );
    return () => keepAlive.stop();
  }, [engine, studioId, setError]);
}
