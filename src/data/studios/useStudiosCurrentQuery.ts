import type { QueryInput } from '@/data/cache/QueryInput';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { MY_CURRENT_STUDIOS_KEY } from '@/data/studios/studioKeys';
import { getStudioCurrent } from './getStudioCurrent';

export type StudiosCurrent = Awaited<ReturnType<typeof getStudioCurrent>>;

/** The user's own unfinished studios. Not saved between runs: an old one would offer a return to what is over. */
export const useStudiosCurrentQuery = ({
  args: { meUid },
  options,
}: QueryInput<{ meUid: string }, VirelQueryOptions<StudiosCurrent>>) =>
  useVirelQuery(MY_CURRENT_STUDIOS_KEY, () => getStudioCurrent(meUid), options);
