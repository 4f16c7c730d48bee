import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import { type ApiInfiniteQueryOptions, useApiInfiniteQuery } from '@/data/cache/useApiInfiniteQuery';
import { getRecordingsByStudio } from '@/data/functions/getRecordingsByStudio';
import type { ServerCursor } from '@/data/functions/ServerFunctions';
import type { Recording } from '@/data/records/Recording';

export const useRecordingsByStudioQuery = ({
  args: { studioId },
  options,
}: QueryInput<{ studioId: string }, ApiInfiniteQueryOptions<Recording>>) =>
  useApiInfiniteQuery<Recording>(
    getQueryKey(['studios', 'studioRecordings'], { studioId }),
    (cursor) => getRecordingsByStudio(studioId, cursor as ServerCursor),
    options,
  );
