import { type QueryClient, useMutation, useQueryClient } from '@tanstack/react-query';
import { shouldRetry } from '@/base/queryRetry';
import { retryUnlessMissing } from '@/data/cache/cachePolicies';
import { updateCacheData } from '@/data/cache/cacheUpdates';
import { getQueryKey, type QueryKey } from '@/data/cache/getQueryKey';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { makeApiCall, whenSet } from '@/data/calls/makeApiCall';
import { orFind } from '@/data/calls/orFind';
import type { ServerRequest } from '@/data/contract/ServerFunctions';
import { toExactXp } from '@/data/contract/storedValues';
import type { QuestTeam, QuestTeamResult } from '@/data/quests/contract/Quest';
import { IN_XP } from '@/data/quests/contract/quests';
import { toDate } from '@/format/dates';
import { untilRenewal } from './untilRenewal';

/** Without an id, this is the key of the signed-in user's current team. */
export const getQuestTeamKey = (teamId = 'current-team'): QueryKey =>
  getQueryKey(['quests', 'questTeam'], { teamId });

/** Converts XP goals, which are sent in tenths. This must happen only once, when a reply arrives. */
function questTeamConverter(team: QuestTeam | undefined): QuestTeam | undefined {
  if (!team?.progress) return team;
  return {
    ...team,
    progress: Object.fromEntries(
      Object.entries(team.progress).map(([key, entry]) => [
        key,
        IN_XP.includes(entry.type)
          ? { ...entry, current: toExactXp(entry.current), target: toExactXp(entry.target) }
          : entry,
      ]),
    ),
  };
}

type TeamRequest = Extract<
  ServerRequest<'http-postQuestAction'>,
  { action: 'get' | 'create' | 'join' | 'leave' | 'update-notifications-enabled' }
>;

async function postQuestTeamAction(request: TeamRequest, failureText: string): Promise<QuestTeamResult> {
  const { chatroomAccess, ...result } = await makeApiCall('http-postQuestAction', request, failureText);
  const team = questTeamConverter(result.team);
  // The chat of a quest that was given up before its start, which may have been planned, never opens.
  const hasChat = !team?.isEnded || Number(toDate(team.timeStarted)) <= Number(toDate(team.timeEnded));
  return { ...result, team, ...(hasChat && { chatroomAccess }) };
}

/** Without an id, it fetches the user's current team. */
export const getQuestTeam = (teamId?: string) =>
  postQuestTeamAction({ action: 'get', ...whenSet({ teamId }) }, 'Unable to get current quest');

export const createQuest = (questId: string, invitees: string[]) =>
  postQuestTeamAction({ action: 'create', questId, invitees }, 'Unable to create quest team');

/** Without an id, the server finds a team. */
export const joinQuest = (questId: string, teamId?: string) =>
  postQuestTeamAction({ action: 'join', questId, ...whenSet({ teamId }) }, 'Unable to join quest');

export const leaveQuest = () => postQuestTeamAction({ action: 'leave' }, 'Unable to leave quest');

interface NotificationSetting {
  teamId: string;
  isNotificationsEnabled: boolean;
}

export const updateQuestNotificationSettings = (setting: NotificationSetting) =>
  postQuestTeamAction(
    { action: 'update-notifications-enabled', ...setting },
    'Unable to update quest notification settings',
  );

/** A team with the access to its chat. Without an id, it is the signed-in user's current team. */
export const useQuestTeamQuery = ({
  teamId,
  options,
}: {
  teamId?: string;
  options?: VirelQueryOptions<QuestTeamResult>;
}) =>
  useVirelQuery(getQuestTeamKey(teamId), () => getQuestTeam(teamId), {
    meta: { isSaved: true },
    refetchOnMount: 'always',
    retry: retryUnlessMissing,
    refetchInterval: ({ state }) => untilRenewal(state.data?.chatroomAccess?.tokenExpiry),
    ...options,
  });

/** For code outside the screens, which accepts a cached team if it isn't older than `staleTime`. */
export const readQuestTeam = (queryClient: QueryClient, teamId: string, staleTime = 5000) =>
  queryClient.fetchQuery({
    queryKey: getQuestTeamKey(teamId),
    queryFn: () => getQuestTeam(teamId),
    meta: { isSaved: true },
    staleTime,
  });

const orFindTeam = (request: Promise<QuestTeamResult>, isWanted: (team?: QuestTeam) => boolean) =>
  orFind(request, async () => {
    const current = await getQuestTeam();
    return isWanted(current.team) ? current : undefined;
  });

/** Caches the reply both as the current team and under the team's own id. */
function keepOwnTeam(queryClient: QueryClient, result: QuestTeamResult): void {
  queryClient.setQueryData(getQuestTeamKey(), result);
  if (result.team?.id) queryClient.setQueryData(getQuestTeamKey(result.team.id), result);
}

export function useCreateQuestMutation() {
  const queryClient = useQueryClient();
  return useMutation({
    mutationKey: getQuestTeamKey(),
    mutationFn: ({ questId, invitees }: { questId: string; invitees: string[] }) =>
      orFindTeam(createQuest(questId, invitees), (team) => team?.quest.id === questId),
    onSuccess: (result) => keepOwnTeam(queryClient, result),
  });
}

export function useJoinQuestMutation() {
  const queryClient = useQueryClient();
  return useMutation({
    mutationKey: getQuestTeamKey(),
    mutationFn: ({ questId, teamId }: { questId: string; teamId?: string }) =>
      orFindTeam(joinQuest(questId, teamId), (team) =>
        teamId ? team?.id === teamId : team?.quest.id === questId,
      ),
    onSuccess: (result) => keepOwnTeam(queryClient, result),
  });
}

/**
 * Leaves this team only. The backend takes the user out of whichever team they are on now, which may be another one
 * that they have joined on another phone.
 */
export function useLeaveQuestMutation() {
  const queryClient = useQueryClient();
  return useMutation({
    mutationKey: getQuestTeamKey(),
    mutationFn: async ({ teamId }: { teamId: string }) => {
      const current = await getQuestTeam();
      if (current.team?.id !== teamId) return current;
      await orFindTeam(leaveQuest(), (team) => team?.id !== teamId);
      return {};
    },
    retry: shouldRetry,
    onSuccess: (current) => {
      queryClient.setQueryData<QuestTeamResult>(getQuestTeamKey(), current);
      void queryClient.invalidateQueries({ queryKey: getQueryKey(['quests', 'questTeam']) });
    },
  });
}

export function useUpdateQuestNotificationSettingsMutation(teamId: string) {
  const queryClient = useQueryClient();
  return useMutation({
    mutationKey: getQuestTeamKey(teamId),
    mutationFn: (setting: NotificationSetting) =>
      orFind(updateQuestNotificationSettings(setting), async () => {
        const found = await getQuestTeam(teamId);
        return found.member?.isNotificationsEnabled === setting.isNotificationsEnabled ? found : undefined;
      }),
    retry: shouldRetry,
    onSuccess: (result) =>
      updateCacheData<QuestTeamResult>(queryClient, { queryKey: getQuestTeamKey(teamId) }, () => result),
  });
}

export const invalidateQuestTeamQuery = (teamId: string | undefined, queryClient: QueryClient): void =>
  void queryClient.invalidateQueries({ queryKey: getQuestTeamKey(teamId), exact: true });

/** Fetches the team again, even while its screen is covered. */
export function useRefetchQuestTeam(teamId?: string) {
  const queryClient = useQueryClient();
  return () => queryClient.refetchQueries({ queryKey: getQuestTeamKey(teamId) });
}
