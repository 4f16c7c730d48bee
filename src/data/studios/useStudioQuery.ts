/*
 * Keeps one studio in the cache under its studio key. A real studio is read by readStudioDocument
 * through readOverCachedStudio, which also gets the query client. The demo never reaches that
 * read: it comes from the cache or is built from the signed-in user's record.
 */
import { useQueryClient } from '@tanstack/react-query';
import { cacheForSession } from '@/data/cache/cachePolicies';
import type { FirestoreQueryResult } from '@/data/cache/FirestoreQueryResult';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { makeDemoStudio } from '@/data/studios/contract/makeDemoStudio';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { STUDIO_DEMO_ID } from '@/data/users/contract/onboarding';
import { useMe } from '@/data/users/MeContext';
import { readStudioDocument } from './readStudioDocument';
import { getStudioKey } from './studioKeys';
import { readOverCachedStudio } from './studioRecord';

type CachedStudio = FirestoreQueryResult<StudioRecord>;

/** One studio. The demo lives in the cache alone and starts from the user's own record. */
export function useStudioQuery({
  args: { studioId },
  options,
}: QueryInput<{ studioId: string }, VirelQueryOptions<CachedStudio>>) {
  const queryClient = useQueryClient();
  const { me } = useMe();
  const isDemo = studioId === STUDIO_DEMO_ID;
  const queryKey = getStudioKey(studioId);
  // The cached demo comes first, so a refetch returns what is in the cache, with any changes made
  // there, instead of starting again from makeDemoStudio.
  const getDemo = (): CachedStudio =>
    queryClient.getQueryData<CachedStudio>(queryKey) ?? { data: makeDemoStudio(me) };
  // For the demo the caller's options are left out entirely, so an enabled of false does not stop
  // it.
  return useVirelQuery<CachedStudio>(
    queryKey,
    async () =>
      isDemo ? getDemo() : { data: await readOverCachedStudio(queryClient, studioId, readStudioDocument) },
    isDemo ? { ...cacheForSession, enabled: true, initialData: getDemo } : options,
  );
}
