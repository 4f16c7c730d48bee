import type { QueryInput } from '@/data/cache/QueryInput';
import { type ApiInfiniteQueryOptions, useApiInfiniteQuery } from '@/data/cache/useApiInfiniteQuery';
import { getStudioRecordingsKey } from '@/data/studios/studioKeys';
import type { Recording } from '@/data/works/contract/Recording';
import { getRecordingsByStudio } from './getRecordingsByStudio';

export const useRecordingsByStudioQuery = ({
  args: { studioId },
  options,
}: QueryInput<{ studioId: string }, ApiInfiniteQueryOptions<Recording>>) =>
  useApiInfiniteQuery<Recording>(
    getStudioRecordingsKey(studioId),
    (cursor) => getRecordingsByStudio(studioId, cursor),
    options,
  );
