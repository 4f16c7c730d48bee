import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { cacheForSession } from '@/data/cache/cachePolicies';
import { invalidateKeys, removeKeys } from '@/data/cache/cacheUpdates';
import { getQueryKey, type QueryKey } from '@/data/cache/getQueryKey';
import { type QueryInput, useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { makeApiCall } from '@/data/calls/makeApiCall';
import { toXp } from '@/data/contract/storedValues';
import { MY_LEAGUE_POSITION_KEY } from '@/data/progress/leagues';
import { getStudiosPlayedKey, MY_LISTENED_STUDIOS_KEY } from '@/data/progress/practiceLog';
import { getListenStatsKey, getPlayStatsKey } from '@/data/progress/practiceStats';
import { MY_INVENTORY_KEY } from '@/data/shop/inventory';
import { REWARDS_KEY } from '@/data/shop/rewards';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { STUDIO_DEMO_ID } from '@/data/users/contract/onboarding';
import { getStudioRecordingsKey, MY_RECORDINGS_KEY, MY_SONG_RECORDINGS_KEY } from '@/data/works/recordings';
import { toDate } from '@/format/dates';
import type { StudioEndStats } from './contract/studioEnd';
import { MY_CURRENT_STUDIOS_KEY } from './currentStudios';
import { getStudioFeedbacksKey } from './studioFeedbacks';
import { getListenerCountKey, getStudioListenersKey } from './studioListeners';
import { getPlaylistKey } from './studioPlaylist';
import { type StudioEntry, updateStudioInCache } from './studioRecord';

const getStudioRewardsKey = (studioId: string) => getQueryKey(['studios', 'studioRewards'], { studioId });

export const getStudioRewards = (studioId: string) =>
  makeApiCall('http-getEndOfStudioStats', { studioId }, 'Unable to load end stats');

export const getStudioDemoRewards = () =>
  makeApiCall('http-postOnboardingAction', { action: 'studio-demo' }, 'Unable to load end stats');

/** The figures of an ended studio, which are final once `isReady` is true. */
export const useStudioRewardsQuery = ({
  args: { studioId },
  options,
}: QueryInput<{ studioId: string }, VirelQueryOptions<StudioEndStats>>) =>
  useVirelQuery<StudioEndStats>(
    getStudioRewardsKey(studioId),
    () => (studioId === STUDIO_DEMO_ID ? getStudioDemoRewards() : getStudioRewards(studioId)),
    { ...cacheForSession, ...options },
  );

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

const FIRST_DELAY_MS = 1000;
const LONGEST_DELAY_MS = 10_000;

/**
 * Polls the figures of an ended studio at growing intervals until they are final, then updates the cached
 * studio.
 */
export function useStudioWaitForEndQuery({ args: { studioId } }: { args: { studioId: string } }) {
  const queryClient = useQueryClient();
  const query = useStudioRewardsQuery({ args: { studioId } });
  const { data, dataUpdatedAt, errorUpdatedAt, refetch } = query;
  const delay = useRef(FIRST_DELAY_MS);
  const isReady = data?.isReady === true;

  // biome-ignore lint/correctness/useExhaustiveDependencies: every reply, whatever it says, starts the next wait
  useEffect(() => {
    if (isReady) return;
    const timer = setTimeout(() => {
      delay.current = Math.min(2 * delay.current, LONGEST_DELAY_MS);
      void refetch();
    }, delay.current);
    return () => clearTimeout(timer);
  }, [isReady, dataUpdatedAt, errorUpdatedAt, refetch]);

  useEffect(() => {
    if (data?.isReady) updateStudioInCache({ queryClient, studioId, studio: toStudioFigures(data) });
  }, [data, queryClient, studioId]);

  return query;
}

interface UserEntry {
  queryClient: QueryClient;
  userId: string;
}

const refetch = (queryClient: QueryClient, keys: QueryKey[]) => {
  for (const queryKey of keys) void queryClient.refetchQueries({ queryKey });
};

/**
 * Removes the cached data of a studio that has ended or that the user has left, except for its record, which
 * is still needed.
 */
export function invalidateEndingStudioData({ queryClient, studioId }: StudioEntry): void {
  removeKeys(queryClient, [
    getStudioFeedbacksKey(studioId),
    getPlaylistKey(studioId),
    getStudioListenersKey({ studioId }),
    getStudioRewardsKey(studioId),
    getStudioRecordingsKey(studioId),
  ]);
  // Reset, not removed: screens that show a removed entry would keep its old value. A refetch alone would keep rewards
  // that were claimed on another phone.
  for (const queryKey of [MY_RECORDINGS_KEY, MY_SONG_RECORDINGS_KEY, REWARDS_KEY]) {
    void queryClient.resetQueries({ queryKey });
  }
  invalidateKeys(queryClient, [getListenerCountKey(studioId)]);
}

export const invalidateStats = ({ queryClient, userId }: UserEntry): void =>
  invalidateKeys(queryClient, [
    getPlayStatsKey(userId),
    getStudiosPlayedKey(userId),
    MY_CURRENT_STUDIOS_KEY,
    MY_LEAGUE_POSITION_KEY,
    getQueryKey(['studios', 'bonusCount'], { userId: 'current-user' }),
  ]);

export const refetchListenStats = ({ queryClient, userId }: UserEntry): void =>
  refetch(queryClient, [MY_LISTENED_STUDIOS_KEY, getListenStatsKey(userId), REWARDS_KEY]);

export const refetchStudioPlayStats = (queryClient: QueryClient, userId: string): void =>
  refetch(queryClient, [
    getPlayStatsKey(userId),
    getStudiosPlayedKey(userId),
    MY_INVENTORY_KEY,
    MY_RECORDINGS_KEY,
    MY_SONG_RECORDINGS_KEY,
  ]);
