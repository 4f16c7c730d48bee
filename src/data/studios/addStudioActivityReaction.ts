import { makeApiCall } from '@/data/calls/makeApiCall';

/** Claps for a friend's studio in the feed; gives the new number of claps. */
export const addStudioActivityReaction = ({ studioId }: { studioId: string }) =>
  makeApiCall(
    'http-postStudioAction',
    { action: 'add-activity-reaction', studioId },
    'Unable to add studio activity reaction',
  );
