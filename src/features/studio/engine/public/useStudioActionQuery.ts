import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import type { StudioActionRequest, StudioActionResult } from '@/data/studios/studioActions';
import { useStudioEngine } from '@/features/studio/engine/StudioEngineContext';

/** Runs a studio action as a query, for screens that show its reply. */
export function useStudioActionQuery({
  args,
  options,
}: QueryInput<StudioActionRequest, VirelQueryOptions<StudioActionResult>>) {
  const { engine } = useStudioEngine();
  return useVirelQuery(
    getQueryKey(['studios', 'studioConnection'], { ...args }),
    () => engine.actions.run(args),
    // The engine already retries.
    { retry: false, ...options },
  );
}
