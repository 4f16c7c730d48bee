import { learnServerTime } from '@/base/serverTime';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { type QueryInput, useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { isUnanswered } from '@/data/calls/callOnce';
import { makeApiCall } from '@/data/calls/makeApiCall';

export const MY_CURRENT_STUDIOS_KEY = getQueryKey(['studios', 'studiosCurrent'], { userId: 'current-user' });

/** One of the first calls of each session, so it also measures how far off this device's clock is. */
export async function getStudioCurrent(userId: string) {
  const askedAt = Date.now();
  const reply = await makeApiCall('http-getStatsMeCurrent', { userId }, 'Unable to load upcoming studios');
  learnServerTime(reply.timeAnswered, askedAt);
  return reply;
}

/** The studio that has opened although the answer to this device's request was lost. */
export async function findUnansweredStudio(userId: string): Promise<string | undefined> {
  const { upcoming = [] } = await getStudioCurrent(userId);
  return upcoming.find(({ isEnded, requestId }) => !isEnded && requestId && isUnanswered(requestId))?.id;
}

export async function getUserStudio(userId: string) {
  const { userStudio } = await makeApiCall('http-getUserStudio', { userId }, 'Unable to find user studio');
  return userStudio;
}

type StudiosCurrent = Awaited<ReturnType<typeof getStudioCurrent>>;

/**
 * The signed-in user's unfinished studios. They aren't saved on the device, since an old entry would offer a
 * return to a studio that is over.
 */
export const useStudiosCurrentQuery = ({
  args: { meUid },
  options,
}: QueryInput<{ meUid: string }, VirelQueryOptions<StudiosCurrent>>) =>
  useVirelQuery(MY_CURRENT_STUDIOS_KEY, () => getStudioCurrent(meUid), options);
