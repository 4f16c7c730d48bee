import { useQueryClient } from '@tanstack/react-query';
import { TRK_ONBOARD } from '@/base/tracking/TRK_ONBOARD';
import { track } from '@/base/tracking/track';
import { refetchListenStats } from '@/data/studios/studioEnd';
import { OnboardListenerState } from '@/data/users/contract/onboarding';
import { updateMe } from '@/data/users/currentUser';
import { useMe } from '@/data/users/MeContext';
import { useConnectOnboard } from '@/data/users/useConnectOnboard';
import { useToasts } from '@/ui/notices/useToasts';

/** After leaving a studio as a listener: XP, its toast, and the next step of the onboarding. */
export function useListeningCredit(): (xpCount: number) => void {
  const queryClient = useQueryClient();
  const { uid, onboardListenerState } = useMe().me;
  const { updateOnboardListenerState } = useConnectOnboard();
  const { onShowXp } = useToasts();

  const advance = (state: OnboardListenerState, event: string) => {
    track(event);
    updateOnboardListenerState(state);
  };

  return (earned) => {
    if (earned > 0) {
      refetchListenStats({ queryClient, userId: uid });
      updateMe({ queryClient, uid, me: ({ xpCount }) => ({ xpCount: xpCount + earned }) });
      onShowXp(`${earned} XP earned by actively listening`, true);
      if (onboardListenerState < OnboardListenerState.Badge) {
        advance(OnboardListenerState.Badge, TRK_ONBOARD.FTEJoinBadge);
      }
    } else if (onboardListenerState === OnboardListenerState.Join) {
      advance(OnboardListenerState.Finished, TRK_ONBOARD.FTEJoinStudioSecondFinished);
    } else if (onboardListenerState <= OnboardListenerState.Intro) {
      advance(OnboardListenerState.Join, TRK_ONBOARD.FTEJoinStudioFinished);
    }
  };
}
