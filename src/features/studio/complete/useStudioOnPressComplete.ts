import { goToTab } from '@/base/navigation/navigate';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useMe } from '@/data/users/MeContext';
import { useToasts } from '@/ui/notices/useToasts';
import { useRateAppPrompt } from './useRateAppPrompt';

export function useStudioOnPressComplete(studio: StudioRecord | undefined) {
  const { currentChallenge } = useMe().me;
  const { onShowXp } = useToasts();
  const { promptAppRatingIfEligible } = useRateAppPrompt();
  return () => {
    goToTab('Dashboard');
    promptAppRatingIfEligible();
    if (!currentChallenge || !studio?.challengeId || studio.xpCount <= 0) return;
    const xp = studio.xpCount + studio.bonusXpCount;
    onShowXp(`You contributed ${xp} XP to the challenge, way to go!`);
  };
}
