import { makeApiCall } from '@/data/calls/makeApiCall';
import { whenSet } from '@/data/calls/whenSet';
import type { ServerCursor } from '@/data/contract/replies';
import { toQuestActivity } from './toQuestActivity';

export async function getQuestActivities(teamId: string, cursor?: ServerCursor, limit?: number) {
  const page = await makeApiCall(
    'http-postQuestAction',
    { action: 'activities', teamId, ...whenSet({ cursor, limit }) },
    'Unable to get quest activities',
  );
  return { ...page, data: page.data.map(toQuestActivity) };
}
