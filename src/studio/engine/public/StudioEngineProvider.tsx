/*
 * Creates the studio engines once and hands them to the tree through a context. Effects wire the
 * engines to what only React knows: the current user, voice settings, toasts, routes and the
 * listening credit. The engines outlive single renders, so they read the user and settings through
 * a ref that is refreshed after each render. Unmounting stops the docked studio.
 */
import { useQueryClient } from '@tanstack/react-query';
import { type PropsWithChildren, useEffect, useRef, useState } from 'react';
import { useStudioAgoraEngineSettings } from '@/app/base/flags/useStudioAgoraEngineSettings';
import { usePubNub } from '@/app/common/VirelPubNubProvider';
import { useMe } from '@/data/users/MeContext';
import { useToasts } from '@/ui/notices/useToasts';
import { makeStudioEngines } from '../makeStudioEngines';
import { refreshLiveLists } from '../refreshLiveLists';
import { StudioEngineContext } from '../StudioEngineContext';
import { showListenerEnd } from '../studioRoutes';
import { useListeningCredit } from '../useListeningCredit';

/** Keeps the user's studios, their sound and their chat alive, whatever screen is in front. */
export function StudioEngineProvider({ children }: PropsWithChildren) {
  const queryClient = useQueryClient();
  const messaging = usePubNub();
  const { onShowError } = useToasts();
  const creditListening = useListeningCredit();
  const surroundings = { me: useMe().me, voiceSettings: useStudioAgoraEngineSettings() };
  const latest = useRef(surroundings);
  // The initializer runs only on the first render, so the engines keep that render's query client
  // and messaging. The getters look into the ref at call time and so see later users and settings.
  const [engines] = useState(() =>
    makeStudioEngines({
      queryClient,
      messaging,
      getMe: () => latest.current.me,
      getVoiceSettings: () => latest.current.voiceSettings,
    }),
  );

  // Without a dependency list this runs after every render. It also puts onListened back when the
  // effect below is set up anew, since React runs all cleanups of a commit before its new effects.
  useEffect(() => {
    latest.current = surroundings;
    engines.engine.onListened = creditListening;
  });

  useEffect(() => {
    const { engine, docked } = engines;
    engine.onPausedBySilence = () =>
      onShowError('No audio detected for over a minute. Studio is now paused. ', true);
    docked.onFailure = () => onShowError('Unable to join the studio. Please try again.', true);
    // The uid is read from the ref when the studio ends, so a changed profile doesn't force this
    // effect to run again.
    docked.onEnded = (studio, dockState) => {
      showListenerEnd(studio, dockState, latest.current.me.uid);
      refreshLiveLists(queryClient);
    };
    return () => {
      docked.stop();
      engine.onListened = undefined; // an answer that comes after signing out credits nobody
    };
  }, [engines, onShowError, queryClient]);

  return <StudioEngineContext.Provider value={engines}>{children}</StudioEngineContext.Provider>;
}
