import { makeApiCall } from '@/data/calls/makeApiCall';

/** Claps for a teammate; gives the activity as sent (see `toQuestActivity`). */
export const addQuestActivityReaction = ({ teamId, activityId }: { teamId: string; activityId: string }) =>
  makeApiCall(
    'http-postQuestAction',
    { action: 'add-activity-reaction', teamId, activityId },
    'Unable to add quest activity reaction',
  );
