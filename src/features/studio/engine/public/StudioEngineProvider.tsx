import { useQueryClient } from '@tanstack/react-query';
import { type PropsWithChildren, useEffect, useRef, useState } from 'react';
import { useStudioAgoraEngineSettings } from '@/base/flags/useStudioAgoraEngineSettings';
import { watchRoutes } from '@/base/navigation/watchRoutes';
import { services } from '@/base/services';
import { usePubNub } from '@/common/VirelPubNubProvider';
import { inWords } from '@/data/calls/inWords';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { invalidateStudiosInProgress } from '@/data/studios/liveNow';
import { getCachedStudio } from '@/data/studios/studioRecord';
import { useMe } from '@/data/users/MeContext';
import { makeStudioEngines } from '@/features/studio/engine/makeStudioEngines';
import { refreshLiveLists } from '@/features/studio/engine/refreshLiveLists';
import { StudioEngineContext } from '@/features/studio/engine/StudioEngineContext';
import {
  closeBreak,
  closePlayer,
  isPlayerOpen,
  showBreak,
  showListenerEnd,
} from '@/features/studio/engine/studioRoutes';
import { useListeningCredit } from '@/features/studio/engine/useListeningCredit';
import { usePlayerEnd } from '@/features/studio/engine/usePlayerEnd';
import { announce } from '@/platform/announcements/announce';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { useToasts } from '@/ui/notices/useToasts';

const getPlayer = ({ author }: StudioRecord) => author?.name || 'The player';

const getBreakText = (studio: StudioRecord) =>
  studio.timeBreaked
    ? `${getPlayer(studio)} is taking a break. The microphone is muted`
    : `${getPlayer(studio)} is back`;

/** Keeps the user's studios with their sound and chat alive, whatever screen is in front. */
export function StudioEngineProvider({ children }: PropsWithChildren) {
  const queryClient = useQueryClient();
  const messaging = usePubNub();
  const { onShowError, onShowToast } = useToasts();
  const creditListening = useListeningCredit();
  const endPlaying = usePlayerEnd();
  const surroundings = { me: useMe().me, voiceSettings: useStudioAgoraEngineSettings() };
  const latest = useRef(surroundings);
  const [engines] = useState(() =>
    makeStudioEngines({
      queryClient,
      messaging,
      getMe: () => latest.current.me,
      getVoiceSettings: () => latest.current.voiceSettings,
    }),
  );

  useEffect(() => {
    latest.current = surroundings;
    engines.engine.onListened = creditListening;
    engines.played.onEnded = (studio) => {
      announce('Your studio has ended');
      endPlaying(studio);
    };
  });

  useEffect(() => {
    const { engine, docked, played } = engines;
    engine.onPausedBySilence = () =>
      onShowError('No audio detected for over a minute. Studio is now paused. ', true);
    docked.onRefused = () =>
      onShowError(
        services().voice.isUnsupported
          ? 'Studios are heard in the app. Open Virel on your phone to listen.'
          : 'End your studio first to join another one.',
        true,
      );
    docked.onFailure = (error) =>
      onShowError(inWords(error, 'Unable to join the studio. Please try again.'), true);
    docked.onMissed = ({ nextStudioId }) => {
      onShowError(
        nextStudioId ? 'This studio has ended. Joining the next one.' : 'This studio has ended.',
        true,
      );
      invalidateStudiosInProgress(queryClient);
    };
    docked.onBreak = (studio) => announce(getBreakText(studio));
    docked.onEnded = (studio, dockState) => {
      announce(`${getPlayer(studio)}'s studio has ended`);
      showListenerEnd(studio, dockState, latest.current.me.uid);
      refreshLiveLists(queryClient);
    };
    played.onFailure = (studioId, error) => {
      if (!getCachedStudio(queryClient, studioId)) return; // its page shows the error itself
      closePlayer();
      onShowError(inWords(error, 'Unable to open the studio. Please try again.'), true);
    };
    played.onReplaced = () => {
      closePlayer();
      onShowToast('Playing elsewhere.');
    };
    played.onBreak = (studioId, isOnBreak) => {
      announce(
        isOnBreak
          ? 'You are on a break. Your microphone is muted'
          : 'Your break is over. You can be heard again',
      );
      if (!isOnBreak) return closeBreak();
      dismissKeyboard();
      showBreak(studioId, played.isClipUnderWay);
    };
    // A studio survives a page that is covered, frozen or crashed, but not one that is closed, which could no
    // longer end it.
    const unwatch = watchRoutes(() => {
      if (!isPlayerOpen()) played.stop();
    });
    return () => {
      unwatch();
      docked.stop();
      played.stop();
      engine.onListened = undefined; // a reply that arrives after signing out must not credit anyone
    };
  }, [engines, onShowError, onShowToast, queryClient]);

  return <StudioEngineContext.Provider value={engines}>{children}</StudioEngineContext.Provider>;
}
