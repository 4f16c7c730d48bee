import type { QueryClient } from '@tanstack/react-query';
import { getChallengeKey, getChallengeMembersKey } from '@/data/challenges/challengeKeys';
import { invalidateKeys } from './cacheUpdates';
import { getQueryKey } from './getQueryKey';

/** Notification lists and counts, and the community's activity feed. */
export const invalidateNotifications = (queryClient: QueryClient): void =>
  invalidateKeys(queryClient, [
    getQueryKey(['users', 'notifications']),
    getQueryKey(['users', 'activities']),
  ]);

export const invalidateUsersExplore = (queryClient: QueryClient): void =>
  invalidateKeys(queryClient, [
    getQueryKey(['users', 'usersList']),
    getQueryKey(['users', 'withInstrumentCount']),
  ]);

/** The challenge and its members, not its boards. */
export const invalidateChallengeQueries = (queryClient: QueryClient, challengeId?: string): void =>
  invalidateKeys(queryClient, [getChallengeKey(challengeId), getChallengeMembersKey(challengeId)]);

export const invalidateChallengeMembers = (
  queryClient: QueryClient,
  challengeId: string,
  instrument: string,
): void => invalidateKeys(queryClient, [getChallengeMembersKey(challengeId, instrument)]);
