import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { getYearSummary } from '@/data/functions/getYearSummary';
import type { YearSummary } from '@/data/records/YearSummary';

export const useYearSummaryQuery = ({
  args: { meUid },
  options,
}: QueryInput<{ meUid: string }, VirelQueryOptions<YearSummary>>) =>
  useVirelQuery(
    getQueryKey(['studios', 'yearSummary'], { userId: 'current-user' }),
    () => getYearSummary(meUid),
    options,
  );
