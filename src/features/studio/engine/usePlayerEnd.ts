import { useQueryClient } from '@tanstack/react-query';
import { serverNow } from '@/base/serverTime';
import { TRK_ONBOARD } from '@/base/tracking/TRK_ONBOARD';
import { track } from '@/base/tracking/track';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { MinimumStudioDuration } from '@/data/studios/contract/studioLimits';
import { invalidateEndingStudioData } from '@/data/studios/studioEnd';
import { ONB_PLAY_STATE } from '@/data/users/contract/onboarding';
import { useMe } from '@/data/users/MeContext';
import { useConnectOnboard } from '@/data/users/useConnectOnboard';
import { refreshLiveLists } from './refreshLiveLists';
import { showPlayerEnd } from './studioRoutes';

/** After the user's own studio: its results, and the next step of the onboarding. */
export function usePlayerEnd(): (studio: StudioRecord) => void {
  const queryClient = useQueryClient();
  const { onboardPlayerState } = useMe().me;
  const { updateOnboardPlayerState } = useConnectOnboard();
  return ({ id: studioId, timeCreated, isDemo }) => {
    const seconds = Math.floor((serverNow() - timeCreated.getTime()) / 1000);
    const counts = isDemo || seconds > MinimumStudioDuration * 60;
    if (onboardPlayerState < ONB_PLAY_STATE.START && counts) {
      updateOnboardPlayerState(ONB_PLAY_STATE.START);
      track(TRK_ONBOARD.FTEStudioSummary);
    }
    invalidateEndingStudioData({ queryClient, studioId });
    showPlayerEnd(studioId);
    refreshLiveLists(queryClient);
  };
}
