import { useMemo } from 'react';
import { getBadge } from '@/data/progress/badges';
import { usePlayStatsAfterStudioQuery } from '@/data/progress/practiceStats';
import { getEarned } from '@/data/progress/roomUpgrades';
import { toStudioFigures, useStudioRewardsQuery } from '@/data/studios/studioEnd';
import { useStudioQuery } from '@/data/studios/studioRecord';
import { useMe } from '@/data/users/MeContext';
import { useInventoryItemTypes } from '@/features/personalize/public/ownedItems';
import { useFiguresBefore } from '@/features/studio/complete/public/useFiguresBefore';

/** Everything that the result screens show about one of the user's ended studios. */
export function useStudioAchievements(studioId: string) {
  const { me } = useMe();
  const before = useFiguresBefore(studioId);
  const { data: record, isPending: isStudioPending } = useStudioQuery({ args: { studioId } });
  const { data: endStats, isPending: isEndPending } = useStudioRewardsQuery({ args: { studioId } });
  const { data: playStats, isPending: isStatsPending } = usePlayStatsAfterStudioQuery({
    args: { me, studioId, studio: record?.data },
    options: { enabled: endStats?.isReady === true && record?.data !== undefined },
  });
  const itemTypes = useInventoryItemTypes();

  // The record may have been read before the figures were final.
  const studio = useMemo(
    () => record?.data && { ...record.data, ...(endStats?.isReady && toStudioFigures(endStats)) },
    [record, endStats],
  );
  const streakCount = playStats?.streakOfConsecutiveDays ?? 0;
  const totalDayCount = playStats?.totalNumberOfDays ?? 0;
  // A second studio on the same day must not award achievements that are counted in days.
  const isNewDay = totalDayCount !== before.totalDayCount;

  return {
    studio,
    streakCount,
    totalDayCount,
    hasPlayStats: playStats !== undefined,
    isNewDay,
    /** Days practised in the week in which the studio began. */
    weekCount: playStats?.weekCount ?? 0,
    badge: getBadge(streakCount, isNewDay ? totalDayCount : 0, before),
    earned: getEarned(before.xpCount + (studio?.xpCount ?? 0), [...itemTypes, ...me.earnedItems]),
    rewards: endStats?.rewards ?? null,
    isLoading: isStudioPending || isStatsPending || isEndPending,
  };
}
