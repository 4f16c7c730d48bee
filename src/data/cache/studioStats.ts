import type { QueryClient } from '@tanstack/react-query';
import { getQueryKey, type QueryKey } from './getQueryKey';

const mine = { userId: 'current-user' };

const rewardsKey = getQueryKey(['users', 'rewards'], mine);
const recordingsKeys = [
  getQueryKey(['users', 'userRecordings'], mine),
  getQueryKey(['users', 'userSongRecordings'], mine),
];

const invalidate = (queryClient: QueryClient, keys: QueryKey[]) => {
  for (const queryKey of keys) void queryClient.invalidateQueries({ queryKey });
};

const refetch = (queryClient: QueryClient, keys: QueryKey[]) => {
  for (const queryKey of keys) void queryClient.refetchQueries({ queryKey });
};

/** Drops what belongs to a studio that ends or that the user leaves; the record itself is still read afterwards. */
export function invalidateEndingStudioData({
  queryClient,
  studioId,
}: {
  queryClient: QueryClient;
  studioId: string;
}): void {
  const ofStudio = { studioId };
  for (const queryKey of [
    getQueryKey(['studios', 'studioFeedbacks'], ofStudio),
    getQueryKey(['studios', 'studioSongs'], ofStudio),
    getQueryKey(['studios', 'studioListeners'], ofStudio),
    getQueryKey(['studios', 'studioRewards'], ofStudio),
    getQueryKey(['studios', 'studioRecordings'], ofStudio),
  ]) {
    queryClient.removeQueries({ queryKey });
  }
  // Other screens may be showing these: a removed entry would leave them on the old value.
  for (const queryKey of [...recordingsKeys, rewardsKey]) void queryClient.resetQueries({ queryKey });
  invalidate(queryClient, [getQueryKey(['studios', 'listenerCount'], ofStudio)]);
}

export const invalidateStats = ({
  queryClient,
  userId,
}: {
  queryClient: QueryClient;
  userId: string;
}): void =>
  invalidate(queryClient, [
    getQueryKey(['studios', 'playStats'], { userId }),
    getQueryKey(['studios', 'studiosPlayed'], { userId }),
    getQueryKey(['studios', 'studiosCurrent'], mine),
    getQueryKey(['leagues', 'leaguePosition'], mine),
    getQueryKey(['studios', 'bonusCount'], mine),
  ]);

export const refetchListenStats = ({
  queryClient,
  userId,
}: {
  queryClient: QueryClient;
  userId: string;
}): void =>
  refetch(queryClient, [
    getQueryKey(['studios', 'studiosListened'], mine),
    getQueryKey(['studios', 'listenStats'], { userId }),
    rewardsKey,
  ]);

export const refetchStudioPlayStats = (queryClient: QueryClient, userId: string): void =>
  refetch(queryClient, [
    getQueryKey(['studios', 'playStats'], { userId }),
    getQueryKey(['studios', 'studiosPlayed'], { userId }),
    getQueryKey(['users', 'inventory'], mine),
    ...recordingsKeys,
  ]);

export const invalidateInventory = (queryClient: QueryClient): void =>
  invalidate(queryClient, [getQueryKey(['users', 'inventory'], mine)]);

/** Live lists of every category, today's figures and the live studios of the groups. */
export const invalidateStudiosInProgress = (queryClient: QueryClient): void =>
  invalidate(queryClient, [
    getQueryKey(['studios', 'studiosLive']),
    getQueryKey(['studios', 'studioTodayStats']),
    getQueryKey(['groups', 'studios']),
  ]);

export const invalidateStudiosPlayed = (queryClient: QueryClient, userId: string): void =>
  queryClient.removeQueries({ queryKey: getQueryKey(['studios', 'studiosPlayed'], { userId }) });

export const invalidateStudioRecordings = (queryClient: QueryClient, studioId: string): void =>
  invalidate(queryClient, [getQueryKey(['studios', 'studioRecordings'], { studioId })]);
