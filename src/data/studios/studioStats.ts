import type { QueryClient } from '@tanstack/react-query';
import { invalidateKeys } from '@/data/cache/cacheUpdates';
import { getQueryKey, type QueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useFirestoreListSizeQuery } from '@/data/cache/useFirestoreListSizeQuery';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { makeApiCall } from '@/data/calls/makeApiCall';
import { MY_LEAGUE_POSITION_KEY } from '@/data/progress/leagues';
import { getStudiosPlayedKey, MY_LISTENED_STUDIOS_KEY } from '@/data/progress/practiceLog';
import { getListenStatsKey, getPlayStatsKey } from '@/data/progress/practiceStats';
import { REWARDS_KEY } from '@/data/shop/rewards';
import { MY_INVENTORY_KEY } from '@/data/shop/useInventoryQuery';
import {
  getListenerCountKey,
  getPlaylistKey,
  getStudioFeedbacksKey,
  getStudioListenersKey,
  getStudioRecordingsKey,
  getStudioRewardsKey,
  MY_CURRENT_STUDIOS_KEY,
} from '@/data/studios/studioKeys';
import type { StudioEntry } from '@/data/studios/studioRecord';
import { MY_RECORDINGS_KEY, MY_SONG_RECORDINGS_KEY } from '@/data/works/recordings';
import type { Filter } from '@/platform/database/Database';

/** How many studios are live now. */
export const getStudiosLive = (userId: string) =>
  makeApiCall(
    'http-getStatsLiveCurrent',
    { userId, userHours: new Date().getHours() },
    'Unable to load live studios',
  );

interface UserEntry {
  queryClient: QueryClient;
  userId: string;
}

const refetch = (queryClient: QueryClient, keys: QueryKey[]) => {
  for (const queryKey of keys) void queryClient.refetchQueries({ queryKey });
};

/** Drops what belongs to a studio that ends or that the user leaves; the record itself is still read afterwards. */
export function invalidateEndingStudioData({ queryClient, studioId }: StudioEntry): void {
  for (const queryKey of [
    getStudioFeedbacksKey(studioId),
    getPlaylistKey(studioId),
    getStudioListenersKey({ studioId }),
    getStudioRewardsKey(studioId),
    getStudioRecordingsKey(studioId),
  ]) {
    queryClient.removeQueries({ queryKey });
  }
  // Other screens may be showing these: a removed entry would leave them on the old value.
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

export const invalidateInventory = (queryClient: QueryClient): void =>
  invalidateKeys(queryClient, [MY_INVENTORY_KEY]);

/** Live lists of every category, today's figures and the live studios of the groups. */
export const invalidateStudiosInProgress = (queryClient: QueryClient): void =>
  invalidateKeys(queryClient, [
    getQueryKey(['studios', 'studiosLive']),
    getQueryKey(['studios', 'studioTodayStats']),
    getQueryKey(['groups', 'studios']),
  ]);

export const invalidateStudiosPlayed = (queryClient: QueryClient, userId: string): void =>
  queryClient.removeQueries({ queryKey: getStudiosPlayedKey(userId) });

export const invalidateStudioRecordings = (queryClient: QueryClient, studioId: string): void =>
  invalidateKeys(queryClient, [getStudioRecordingsKey(studioId)]);

interface Args {
  studioType: 'public' | 'private';
  meUid: string;
  challengeId?: string;
}

/** How many studios are live; of the private ones only those to which the user is invited count. */
export const useStudiosInProgressCountQuery = ({
  args: { studioType, meUid, challengeId },
  options,
}: QueryInput<Args, VirelQueryOptions<{ data: number }>>) => {
  const isPrivate = studioType === 'private';
  const where: Filter[] = [
    ['isEnded', '==', false],
    ['isPrivate', '==', isPrivate],
  ];
  if (challengeId) where.push(['challengeId', '==', challengeId]);
  if (isPrivate) where.push(['invites', 'array-contains', meUid]);
  return useFirestoreListSizeQuery(
    getQueryKey(['studios', 'inProgressCount'], { studioType, challengeId }),
    () => ({ collection: 'studios_live', where, orderBy: [['timeCreated', 'asc']] }),
    options,
  );
};

export type StudiosTodayStats = Awaited<ReturnType<typeof getStudiosLive>>;

/** The live counts, one entry for the whole app. */
export const useStudiosTodayStatsQuery = ({
  args: { meUid },
  options,
}: QueryInput<{ meUid: string }, VirelQueryOptions<StudiosTodayStats>>) =>
  useVirelQuery(getQueryKey(['studios', 'studioTodayStats']), () => getStudiosLive(meUid), {
    meta: { isSaved: true },
    ...options,
  });
