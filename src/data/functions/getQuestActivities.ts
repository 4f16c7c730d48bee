/*
 * Fetches a page of a team's activities and turns each entry into the app's own form with
 * `toQuestActivity`.
 */
import { makeApiCall } from './makeApiCall';
import type { ServerCursor } from './ServerFunctions';
import { toQuestActivity } from './toQuestActivity';
import { whenSet } from './whenSet';

export async function getQuestActivities(teamId: string, cursor?: ServerCursor, limit?: number) {
  const page = await makeApiCall(
    'http-postQuestAction',
    { action: 'activities', teamId, ...whenSet({ cursor, limit }) },
    'Unable to get quest activities',
  );
  // The spread comes first: the converted list replaces the sent one, and the page's other fields
  // stay.
  return { ...page, data: page.data.map(toQuestActivity) };
}
