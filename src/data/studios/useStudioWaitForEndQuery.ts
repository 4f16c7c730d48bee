/*
 * Polls the rewards of an ended studio until isReady is true, then copies the figures into the
 * cached studio. One effect plans the next request after each answer, and the other writes the
 * final data.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { toXp } from '@/data/contract/toXp';
import { toDate } from '@/data/format/toDate';
import type { StudioEndStats } from '@/data/studios/contract/StudioEndStats';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioRewardsQuery } from '@/data/studios/studioRewards';
import { updateStudioInCache } from './studioRecord';

const FIRST_DELAY_MS = 1000;
const LONGEST_DELAY_MS = 10_000;

/**
 * Missing counts become 0 and a missing end becomes the current time, so these fields don't put
 * undefined into the cached studio.
 */
export const toStudioFigures = (stats: StudioEndStats): Partial<StudioRecord> => ({
  totalMinutes: stats.totalMinutes ?? 0,
  listenerTotalCount: stats.listenerTotalCount ?? 0,
  timeEnded: toDate(stats.timeEnded) ?? new Date(),
  xpCount: toXp(stats.xpCount),
  bonusXpCount: toXp(stats.bonusXpCount),
  bonusXpCountFromBoosts: toXp(stats.bonusXpCountFromBoosts),
  bonusXpCountFromDailyProgress: toXp(stats.bonusXpCountFromDailyProgress),
  bonusXpCountFromListeners: toXp(stats.bonusXpCountFromListeners),
  boostsReceivedCount: stats.boostsReceivedCount ?? 0,
  isReady: stats.isReady ?? false,
});

/** Asks for the figures of an ended studio, less and less often, until they are final, and puts them into the cached studio. */
export function useStudioWaitForEndQuery({ args: { studioId } }: { args: { studioId: string } }) {
  const queryClient = useQueryClient();
  const query = useStudioRewardsQuery({ args: { studioId } });
  // A failed request moves errorUpdatedAt and not dataUpdatedAt, so the effect needs both to go on
  // asking after an error.
  const { data, dataUpdatedAt, errorUpdatedAt, refetch } = query;
  // A ref, because a longer delay must neither cause a render nor restart the timer.
  const delay = useRef(FIRST_DELAY_MS);
  const isReady = data?.isReady === true;

  // biome-ignore lint/correctness/useExhaustiveDependencies: each answer, whatever it says, starts the next wait
  useEffect(() => {
    if (isReady) return;
    const timer = setTimeout(() => {
      // Doubled for the wait after this one: 1000, 2000, 4000, 8000, then 10000 ms from there on.
      delay.current = Math.min(2 * delay.current, LONGEST_DELAY_MS);
      void refetch();
    }, delay.current);
    // Drops the pending timer on unmount and before the next wait, so two never run side by side.
    return () => clearTimeout(timer);
  }, [isReady, dataUpdatedAt, errorUpdatedAt, refetch]);

  useEffect(() => {
    if (data?.isReady) updateStudioInCache({ queryClient, studioId, studio: toStudioFigures(data) });
  }, [data, queryClient, studioId]);

  return query;
}
