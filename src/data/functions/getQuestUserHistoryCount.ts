/*
 * Counts the quest history that matches a filter. The three fields are picked by name, so nothing
 * else the object may hold is sent.
 */
import { makeApiCall } from './makeApiCall';
import type { QuestHistoryFilter } from './ServerFunctions';
import { whenSet } from './whenSet';

export const getQuestUserHistoryCount = ({ userId, questId, endReason }: QuestHistoryFilter) =>
  makeApiCall(
    'http-postQuestAction',
    { action: 'get-user-history-count', ...whenSet({ userId, questId, endReason }) },
    'Unable to get quest user history count',
  );
