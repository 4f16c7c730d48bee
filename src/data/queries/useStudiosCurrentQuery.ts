import { getQueryKey } from '@/data/cache/getQueryKey';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { getStudioCurrent } from '@/data/functions/getStudioCurrent';

export type StudiosCurrent = Awaited<ReturnType<typeof getStudioCurrent>>;

/** The user's own unfinished studios. Not saved between runs: an old one would offer a return to what is over. */
export const useStudiosCurrentQuery = ({
  args: { meUid },
  options,
}: {
  args: { meUid: string };
  options?: VirelQueryOptions<StudiosCurrent>;
}) =>
  useVirelQuery(
    getQueryKey(['studios', 'studiosCurrent'], { userId: 'current-user' }),
    () => getStudioCurrent(meUid),
    options,
  );
