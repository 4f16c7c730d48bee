import { getQueryKey } from '@/data/cache/getQueryKey';
import { type ApiInfiniteQueryOptions, useApiInfiniteQuery } from '@/data/cache/useApiInfiniteQuery';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { makeApiCall, whenSet } from '@/data/calls/makeApiCall';
import { LIMIT } from '@/data/contract/LIMIT';
import type { ServerCursor } from '@/data/contract/replies';
import type { Quest, QuestHistoryItem } from '@/data/quests/contract/Quest';
import type { QuestHistoryFilter } from '@/data/quests/contract/QuestFunctions';

export const getAvailableQuests = () =>
  makeApiCall('http-postQuestAction', { action: 'list-all' }, 'Unable to load available quests');

/** The quests that can be started. The server sends all of them on one page. */
export const useAvailableQuestsQuery = (options: ApiInfiniteQueryOptions<Quest> = {}) =>
  useApiInfiniteQuery<Quest>(getQueryKey(['quests', 'availableQuests']), getAvailableQuests, {
    getNextPageParam: () => undefined,
    ...options,
  });

export const getQuestUserHistory = ({
  userId,
  questId,
  endReason,
  cursor,
  limit,
}: QuestHistoryFilter & { cursor?: ServerCursor; limit?: number }) =>
  makeApiCall(
    'http-postQuestAction',
    { action: 'user-history', ...whenSet({ userId, questId, endReason, cursor, limit }) },
    'Unable to get quest user history',
  );

export const getQuestUserHistoryCount = ({ userId, questId, endReason }: QuestHistoryFilter) =>
  makeApiCall(
    'http-postQuestAction',
    { action: 'get-user-history-count', ...whenSet({ userId, questId, endReason }) },
    'Unable to get quest user history count',
  );

const getHistoryKey = (filter: QuestHistoryFilter & { questCount?: true }) =>
  getQueryKey(['users', 'quests'], filter);

/** A user's current and past teams, optionally filtered by quest or outcome. */
export const useQuestUserHistoryQuery = ({
  userId = 'current-user',
  questId,
  endReason,
  options,
}: QuestHistoryFilter & { options?: ApiInfiniteQueryOptions<QuestHistoryItem> } = {}) =>
  useApiInfiniteQuery<QuestHistoryItem>(
    getHistoryKey({ userId, questId, endReason }),
    (cursor) => getQuestUserHistory({ userId, questId, endReason, cursor, limit: LIMIT.M }),
    options,
  );

export const useQuestUserHistoryCountQuery = ({
  userId = 'current-user',
  questId,
  endReason,
  options,
}: QuestHistoryFilter & { options?: VirelQueryOptions<{ totalQuestCount?: number }> }) =>
  useVirelQuery(
    getHistoryKey({ userId, questId, endReason, questCount: true }),
    () => getQuestUserHistoryCount({ userId, questId, endReason }),
    options,
  );
