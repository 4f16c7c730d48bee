/*
 * Follows the break and end fields of a studio record and turns their changes into navigation. One
 * effect opens or closes the break, and a second runs the closing work once for each studio that
 * ends. That work may move the user's onboarding on, then marks the studio's data as outdated,
 * shows the player's end and refreshes the live lists.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef } from 'react';
import { TRK_ONBOARD } from '@/app/base/tracking/TRK_ONBOARD';
import { track } from '@/app/base/tracking/track';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { MinimumStudioDuration } from '@/data/studios/contract/studioLimits';
import { invalidateEndingStudioData } from '@/data/studios/studioStats';
import { ONB_PLAY_STATE } from '@/data/users/contract/onboarding';
import { useMe } from '@/data/users/MeContext';
import { useConnectOnboard } from '@/data/users/useConnectOnboard';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { refreshLiveLists } from '../refreshLiveLists';
import { closeBreak, showBreak, showPlayerEnd } from '../studioRoutes';

/** Shows the break and the end of the user's own studio as they take effect; one holder a studio. */
export function useOwnStudioRoutes(studio: StudioRecord): void {
  const { id, isEnded = false, timeBreaked } = studio;
  // An ended studio is not on break even if timeBreaked is still set. The break is therefore
  // closed by the first effect before the second one shows the end.
  const isOnBreak = Boolean(timeBreaked) && !isEnded;
  useEffect(() => {
    if (isOnBreak) {
      dismissKeyboard();
      showBreak(id);
    } else {
      closeBreak();
    }
  }, [id, isOnBreak]);

  const finish = useEffectEvent(useFinish(studio));
  // Holds the id of the studio whose end was handled, so isEnded going false and true again for
  // the same studio doesn't repeat it.
  const finished = useRef('');
  useEffect(() => {
    if (!isEnded || finished.current === id) return;
    finished.current = id;
    finish();
  }, [id, isEnded]);
}

function useFinish({ id: studioId, timeCreated, isDemo }: StudioRecord) {
  const queryClient = useQueryClient();
  const { onboardPlayerState } = useMe().me;
  const { updateOnboardPlayerState } = useConnectOnboard();
  return () => {
    const seconds = Math.floor((Date.now() - timeCreated.getTime()) / 1000);
    // The limit is in minutes and must be exceeded: were it 2, then 120 seconds would not count
    // but 121 would. A demo counts at any length.
    const counts = isDemo || seconds > MinimumStudioDuration * 60;
    // Only users still before START are moved, so a later studio can't set anyone's onboarding
    // back.
    if (onboardPlayerState < ONB_PLAY_STATE.START && counts) {
      updateOnboardPlayerState(ONB_PLAY_STATE.START);
      track(TRK_ONBOARD.FTEStudioSummary);
    }
    invalidateEndingStudioData({ queryClient, studioId });
    showPlayerEnd(studioId);
    refreshLiveLists(queryClient);
  };
}
