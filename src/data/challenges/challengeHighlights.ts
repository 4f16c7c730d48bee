import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import type { ArrayPage } from '@/data/cache/ArrayPage';
import { invalidateKeys } from '@/data/cache/cacheUpdates';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { useVirelQuery } from '@/data/cache/useVirelQuery';
import { callFunction } from '@/data/calls/callFunction';
import { readMessages, readReplies } from '@/data/calls/readMessages';
import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';
import { documentPath } from '@/platform/database/documentPath';

const getHighlightsKey = (challengeId: string) => getQueryKey(['challenges', 'highlights'], { challengeId });

export const getHighlightPath = (challengeId: string, highlightId: string) =>
  documentPath('challenges', challengeId, 'challenge_highlights', highlightId);

/** A page of what the organisers have said, the newest first. */
export const getChallengeHighlights = (
  queryClient: QueryClient,
  challengeId: string,
  afterId?: string | null,
): Promise<ArrayPage<LoungeMessageRecord>> =>
  readMessages(
    queryClient,
    {
      collection: documentPath('challenges', challengeId, 'challenge_highlights'),
      where: [['isRemoved', '==', false]],
      orderBy: [['timeCreated', 'desc']],
    },
    afterId,
  );

/** A page of the replies to a highlight, the oldest first. */
export const getChallengeReplies = (
  queryClient: QueryClient,
  challengeId: string,
  highlightId: string,
  afterId?: string | null,
): Promise<ArrayPage<LoungeMessageRecord>> =>
  readReplies(queryClient, getHighlightPath(challengeId, highlightId), 'asc', afterId);

/** The newest highlights of a challenge, whose record tells the id; before that it reads nothing. */
export function useChallengeHighlightsQuery(challengeId = '') {
  const queryClient = useQueryClient();
  return useVirelQuery<readonly LoungeMessageRecord[]>(
    getHighlightsKey(challengeId),
    async () => (await getChallengeHighlights(queryClient, challengeId))._array,
    challengeId === '' ? { enabled: false } : {},
  );
}

/**
 * Changes the highlights as they are held now. An older list that is still on its way would undo it: it is dropped,
 * and read again where there is none yet.
 */
export async function updateHighlights(
  queryClient: QueryClient,
  challengeId: string,
  change: (highlights: readonly LoungeMessageRecord[]) => readonly LoungeMessageRecord[],
): Promise<void> {
  const queryKey = getHighlightsKey(challengeId);
  await queryClient.cancelQueries({ queryKey });
  const held = queryClient.getQueryData<readonly LoungeMessageRecord[]>(queryKey);
  if (held) queryClient.setQueryData(queryKey, change(held));
  else invalidateKeys(queryClient, [queryKey]);
}

/** Notifies the members who want to be told of new highlights. */
export const pushChallengeMessage = (challengeId: string, message: string) =>
  callFunction('http-pushChallengeMessage', { challengeId, message });
