import { goToTab } from '@/app/base/navigation/navigate';
import { useMe } from '@/data/me/MeContext';
import type { StudioRecord } from '@/data/records/StudioRecord';
import { useToasts } from '@/ui/useToasts';
import { useRateAppPrompt } from './useRateAppPrompt';

/** Leaves the results for the dashboard. */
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
