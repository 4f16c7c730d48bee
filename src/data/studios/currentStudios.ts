import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { makeApiCall } from '@/data/calls/makeApiCall';

/** The signed-in user's unfinished studios. */
export const MY_CURRENT_STUDIOS_KEY = getQueryKey(['studios', 'studiosCurrent'], { userId: 'current-user' });

/** The user's own studios that have not ended. */
export const getStudioCurrent = (userId: string) =>
  makeApiCall('http-getStatsMeCurrent', { userId }, 'Unable to load upcoming studios');

/** The studio that a user has open now, if any. */
export async function getUserStudio(userId: string) {
  const { userStudio } = await makeApiCall('http-getUserStudio', { userId }, 'Unable to find user studio');
  return userStudio;
}

type StudiosCurrent = Awaited<ReturnType<typeof getStudioCurrent>>;

/** The user's own unfinished studios. Not saved between runs: an old one would offer a return to what is over. */
export const useStudiosCurrentQuery = ({
  args: { meUid },
  options,
}: QueryInput<{ meUid: string }, VirelQueryOptions<StudiosCurrent>>) =>
  useVirelQuery(MY_CURRENT_STUDIOS_KEY, () => getStudioCurrent(meUid), options);
