import type { QueryClient } from '@tanstack/react-query';
import { getChallengeKey, getChallengeMembersKey } from './challengeKeys';
import { getQueryKey, type QueryKey } from './getQueryKey';

/** Marks as old what begins with one of the keys: what is on screen is read again at once. */
const invalidate = (queryClient: QueryClient, keys: QueryKey[]): void => {
  for (const queryKey of keys) void queryClient.invalidateQueries({ queryKey });
};

/** Notification lists and counts, and the community's activity feed. */
export const invalidateNotifications = (queryClient: QueryClient): void =>
  invalidate(queryClient, [getQueryKey(['users', 'notifications']), getQueryKey(['users', 'activities'])]);

export const invalidateUsersExplore = (queryClient: QueryClient): void =>
  invalidate(queryClient, [
    getQueryKey(['users', 'usersList']),
    getQueryKey(['users', 'withInstrumentCount']),
  ]);

export const invalidateMyRecordings = (queryClient: QueryClient): void =>
  invalidate(queryClient, [getQueryKey(['users', 'userRecordings'], { userId: 'current-user' })]);

export const invalidateMySongRecordings = (queryClient: QueryClient): void =>
  invalidate(queryClient, [getQueryKey(['users', 'userSongRecordings'], { userId: 'current-user' })]);

/** The challenge and its members, not its boards. */
export const invalidateChallengeQueries = (queryClient: QueryClient, challengeId?: string): void =>
  invalidate(queryClient, [getChallengeKey(challengeId), getChallengeMembersKey(challengeId)]);

export const invalidateChallengeMembers = (
  queryClient: QueryClient,
  challengeId: string,
  instrument: string,
): void => invalidate(queryClient, [getChallengeMembersKey(challengeId, instrument)]);
