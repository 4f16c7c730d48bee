import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { DB_STUDIOS } from '@/app/base/collections';
import { cacheForSession } from '@/data/cache/cachePolicies';
import type { FirestoreQueryResult } from '@/data/cache/FirestoreQueryResult';
import type { QueryInput } from '@/data/cache/QueryInput';
import { getDecisionCount, mergeStudioRead } from '@/data/cache/studioOrder';
import { getCachedStudio, getStudioKey } from '@/data/cache/studioRecord';
import { readDocument } from '@/data/cache/useFirestoreQuery';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { useMe } from '@/data/me/MeContext';
import { makeDemoStudio } from '@/data/records/makeDemoStudio';
import type { StudioRecord } from '@/data/records/StudioRecord';
import { studioFromFirestore } from '@/data/records/studioFromFirestore';
import { STUDIO_DEMO_ID } from '@/data/vocabulary/onboarding';
import { documentPath } from '@/platform/database/documentPath';

type CachedStudio = FirestoreQueryResult<StudioRecord>;

/** A read that was under way while the studio changed must not undo the change. */
async function readStudio(queryClient: QueryClient, studioId: string): Promise<CachedStudio> {
  const decisionCount = getDecisionCount(getCachedStudio(queryClient, studioId));
  const { data } = await readDocument(documentPath(DB_STUDIOS, studioId), studioFromFirestore);
  return { data: mergeStudioRead(getCachedStudio(queryClient, studioId), data, decisionCount) };
}

/** One studio. The demo lives in the cache alone and starts from the user's own record. */
export function useStudioQuery({
  args: { studioId },
  options,
}: QueryInput<{ studioId: string }, VirelQueryOptions<CachedStudio>>) {
  const queryClient = useQueryClient();
  const { me } = useMe();
  const isDemo = studioId === STUDIO_DEMO_ID;
  const queryKey = getStudioKey(studioId);
  const getDemo = (): CachedStudio =>
    queryClient.getQueryData<CachedStudio>(queryKey) ?? { data: makeDemoStudio(me) };
  return useVirelQuery<CachedStudio>(
    queryKey,
    async () => (isDemo ? getDemo() : readStudio(queryClient, studioId)),
    isDemo ? { ...cacheForSession, enabled: true, initialData: getDemo } : options,
  );
}
