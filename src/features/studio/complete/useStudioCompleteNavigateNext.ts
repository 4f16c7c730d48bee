import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { goToTab, replaceWith } from '@/base/navigation/navigate';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { TRK_ONBOARD } from '@/base/tracking/events';
import { track } from '@/base/tracking/track';
import { flattenPages } from '@/data/cache/flattenPages';
import { ONB_PLAY_STATE, STUDIO_DEMO_ID } from '@/data/users/contract/onboarding';
import { useMe } from '@/data/users/MeContext';
import { useRecordingsByStudioQuery } from '@/data/works/recordings';
import { type CompleteRoute, getNextRoute } from './getNextRoute';
import { useStudioAchievements } from './useStudioAchievements';
import { useStudioOnPressComplete } from './useStudioOnPressComplete';

type CompleteParams = Record<CompleteRoute, { studioId: string }>;

/**
 * Handles "Continue" on every result screen. It works only once, because a second press would skip the next
 * screen.
 */
export function useStudioCompleteNavigateNext(): () => void {
  const { name, params } = useRoute<RouteProp<CompleteParams>>();
  const { studioId } = params;
  const { goalCount, onboardPlayerState } = useMe().me;
  const { studio, weekCount, isNewDay, badge, earned, rewards, isLoading } = useStudioAchievements(studioId);
  const clips = useRecordingsByStudioQuery({ args: { studioId } });
  const onPressComplete = useStudioOnPressComplete(studio);
  const isOnboarding = onboardPlayerState === ONB_PLAY_STATE.START;

  const isStreakSeen = useScreenFocus() && isOnboarding && name === 'StudioCompleteStreak';
  useEffect(() => {
    if (isStreakSeen) track(TRK_ONBOARD.FTEStreak);
  }, [isStreakSeen]);

  const hasGone = useRef(false);
  return () => {
    if (hasGone.current) return;
    hasGone.current = true;
    if (isLoading) {
      goToTab('Dashboard');
      return;
    }
    const isDemo = studioId === STUDIO_DEMO_ID;
    const facts = {
      isDemo,
      isFirst: studio?.isFirst ?? false,
      hasRewards: Object.keys(rewards ?? {}).length > 0,
      // The page of the clips waits for them, and moves on by itself if there are none.
      hasClips: flattenPages(clips.data).length > 0 || (clips.isLoading && !isDemo),
      hasListenerBonus: (studio?.bonusXpCountFromListeners ?? 0) > 0,
      hasNextStudio: Boolean(studio?.nextStudioId),
      isGoalMet: isNewDay && goalCount > 0 && weekCount === goalCount,
      hasBadge: badge !== undefined,
      hasEarned: earned !== undefined,
      isOnboarding,
    };
    const next = getNextRoute(name, facts);
    if (!next) {
      onPressComplete();
      return;
    }
    if (next.event) track(next.event);
    replaceWith(next.route, { studioId, studio });
  };
}
