import { makeApiCall } from '@/data/calls/makeApiCall';
import { whenSet } from '@/data/calls/whenSet';
import type { QuestHistoryFilter } from '@/data/quests/contract/QuestFunctions';

export const getQuestUserHistoryCount = ({ userId, questId, endReason }: QuestHistoryFilter) =>
  makeApiCall(
    'http-postQuestAction',
    { action: 'get-user-history-count', ...whenSet({ userId, questId, endReason }) },
    'Unable to get quest user history count',
  );
