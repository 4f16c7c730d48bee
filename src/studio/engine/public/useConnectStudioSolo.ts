/*
 * Sends one join request for each studio id and keeps the voice token it brings in state, or calls
 * onFailure.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StudioAction } from '@/data/studios/contract/StudioAction';
import { useStudioEngine } from '../StudioEngineContext';

/** Joins a studio once and gives its voice token, empty until it is known. */
export function useConnectStudioSolo(studioId: string, onFailure: () => void): string {
  const { engine } = useStudioEngine();
  const [token, setToken] = useState('');
  const fail = useEffectEvent(onFailure);
  useEffect(() => {
    // Cleanup turns this false, so an answer that arrives after unmounting or a change of studio
    // neither sets a token nor reports a failure.
    let isHere = true;
    engine.actions.run({ studioId, action: StudioAction.Join }, { isWanted: () => isHere }).then(
      ({ agoraToken }) => {
        if (!isHere) return;
        // A join that succeeds without a token is a failure too, as there is nothing to connect
        // the voice with.
        if (agoraToken) setToken(agoraToken);
        else fail();
      },
      () => {
        if (isHere) fail();
      },
    );
    return () => {
      isHere = false;
    };
  }, [engine, studioId]);
  return token;
}
