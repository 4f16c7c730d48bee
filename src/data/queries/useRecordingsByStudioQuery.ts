import type { QueryInput } from '@/data/cache/QueryInput';
import { getStudioRecordingsKey } from '@/data/cache/studioKeys';
import { type ApiInfiniteQueryOptions, useApiInfiniteQuery } from '@/data/cache/useApiInfiniteQuery';
import { getRecordingsByStudio } from '@/data/functions/getRecordingsByStudio';
import type { Recording } from '@/data/records/Recording';

export const useRecordingsByStudioQuery = ({
  args: { studioId },
  options,
}: QueryInput<{ studioId: string }, ApiInfiniteQueryOptions<Recording>>) =>
  useApiInfiniteQuery<Recording>(
    getStudioRecordingsKey(studioId),
    (cursor) => getRecordingsByStudio(studioId, cursor),
    options,
  );
