import { type QueryClient, useMutation, useQueryClient } from '@tanstack/react-query';
import { shouldRetry } from '@/base/queryRetry';
import { invalidateKeys, updateCacheData } from '@/data/cache/cacheUpdates';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { callFunction, makeApiCall, whenSet } from '@/data/calls/makeApiCall';
import { orFind } from '@/data/calls/orFind';
import type {
  ChallengeMembership,
  ChallengeRecord,
  SentChallengeMember,
} from '@/data/challenges/contract/ChallengeRecord';
import { ChallengeVersion } from '@/data/challenges/contract/challenges';
import { toXp } from '@/data/contract/storedValues';
import { toDate } from '@/format/dates';
import { getChallengeMembersKey } from './challengeMembers';

/** Without an id, this is the key of the current challenge. */
const getChallengeKey = (challengeId = 'challenge-current') =>
  getQueryKey(['challenges', 'challenge'], { challengeId });

/** The reply to joining has an entry of its own, so that the card of the current challenge stays as it is. */
const JOINED_KEY = getChallengeKey('current-challenge');

const toMembership = (self: SentChallengeMember): ChallengeMembership => ({
  uid: self.authorId,
  progressMinutes: self.progressMinutes ?? 0,
  progressXp: toXp(self.progressXp),
  isAlert: self.isAlert ?? false,
  isAdmin: self.isAdmin ?? false,
  tag: self.tag ?? 'music',
  timeCreated: toDate(self.timeCreated),
});

/** Without an id, it fetches the current challenge. */
export async function getChallenge(challengeId?: string): Promise<ChallengeRecord> {
  const { challenge, self } = await callFunction('http-postChallengeAction', {
    action: 'get',
    ...whenSet({ challengeId }),
  });
  return {
    ...challenge,
    version: challenge?.version ?? ChallengeVersion.SingleLeaderboardMinutes,
    totalXp: toXp(challenge?.totalXp),
    goalXp: toXp(challenge?.goalXp),
    timeStarted: toDate(challenge?.timeStarted),
    timeEnded: toDate(challenge?.timeEnded),
    ...(self && { self: toMembership(self) }),
  };
}

/** Without an id, it reads the current challenge. If there is none, the record has no id. */
export const useChallengeQuery = (challengeId?: string, options?: VirelQueryOptions<ChallengeRecord>) =>
  useVirelQuery(getChallengeKey(challengeId), () => getChallenge(challengeId), {
    meta: { isSaved: true },
    ...options,
  });

export const updateChallengeMembership = (challengeId: string) =>
  makeApiCall(
    'http-postChallengeAction',
    { action: 'join', challengeId },
    'Unable to update challenge membership',
  );

async function findMembership(challengeId: string) {
  const { challenge, self } = await callFunction('http-postChallengeAction', { action: 'get', challengeId });
  return self ? { challenge, self } : undefined;
}

export function useJoinChallengeMutation() {
  const queryClient = useQueryClient();
  return useMutation({
    mutationFn: ({ challengeId }: { challengeId: string }) =>
      orFind(updateChallengeMembership(challengeId), () => findMembership(challengeId)),
    onSuccess: (joined, { challengeId }) => {
      queryClient.setQueryData(JOINED_KEY, joined);
      invalidateKeys(queryClient, [getChallengeKey(challengeId), getChallengeMembersKey(challengeId)]);
    },
  });
}

interface AlertSetting {
  challengeId: string;
  isAlert: boolean;
}

export const updateChallengeNotificationSettings = (setting: AlertSetting) =>
  makeApiCall(
    'http-postChallengeAction',
    { action: 'set-alert', ...setting },
    'Unable to update challenge notification settings',
  );

/** `challengeId` must be the one that the screen passes to `useChallengeQuery`, which may be none. */
export function useUpdateChallengeNotificationSettingsMutation(challengeId?: string) {
  const queryClient = useQueryClient();
  return useMutation({
    mutationFn: (setting: AlertSetting) =>
      orFind(updateChallengeNotificationSettings(setting), async () => {
        const found = await findMembership(setting.challengeId);
        return found?.self.isAlert === setting.isAlert ? { self: { isAlert: setting.isAlert } } : undefined;
      }),
    retry: shouldRetry,
    onSuccess: ({ self: { isAlert } }) =>
      updateCacheData<ChallengeRecord>(queryClient, { queryKey: getChallengeKey(challengeId) }, ({ self }) =>
        self ? { self: { ...self, isAlert } } : {},
      ),
  });
}

/** Covers the challenge and its member lists, but not its leaderboards. */
export const invalidateChallengeQueries = (queryClient: QueryClient, challengeId?: string): void =>
  invalidateKeys(queryClient, [getChallengeKey(challengeId), getChallengeMembersKey(challengeId)]);
