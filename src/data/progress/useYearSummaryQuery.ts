import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import type { YearSummary } from '@/data/progress/contract/YearSummary';
import { getYearSummary } from './getYearSummary';

export const useYearSummaryQuery = ({
  args: { meUid },
  options,
}: QueryInput<{ meUid: string }, VirelQueryOptions<YearSummary>>) =>
  useVirelQuery(
    getQueryKey(['studios', 'yearSummary'], { userId: 'current-user' }),
    () => getYearSummary(meUid),
    options,
  );
