import { makeApiCall } from '@/data/calls/makeApiCall';
import { whenSet } from '@/data/calls/whenSet';
import type { ServerCursor } from '@/data/contract/replies';
import type { QuestHistoryFilter } from '@/data/quests/contract/QuestFunctions';

/** A page of the quests that somebody has been on. */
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
