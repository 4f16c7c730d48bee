import { getQueryKey } from '@/data/cache/getQueryKey';
import { useVirelQuery } from '@/data/cache/useVirelQuery';
import { getAnnouncements } from './getAnnouncements';

/** The announcement that the user hasn't read. Not saved between runs: a read one would open again. */
export const useAnnouncementsQuery = ({ args: { userId } }: { args: { userId: string } }) =>
  useVirelQuery(getQueryKey(['users', 'announcements'], { userId }), getAnnouncements);
