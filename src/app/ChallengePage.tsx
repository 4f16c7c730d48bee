import { type RouteProp, useRoute } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import type { ChallengeParams, RootParams } from '@/base/navigation/RootParams';
import { invalidateChallengeQueries, useChallengeQuery } from '@/data/challenges/challengeRecord';
import { QueryResult } from '@/ui/layout/QueryResult';
import { OKA } from '@/ui/OKA';
import { InnerStack, type Pages } from './InnerStack';
import { load } from './load';

interface Given {
  challengeId: string;
}

const PAGES: Pages<ChallengeParams, Given> = {
  Preview: load<'ChallengePreviewScreen', Given>(
    'ChallengePreviewScreen',
    () => import('@/features/challenges/page/ChallengePreviewScreen'),
  ),
  Detail: load<'ChallengeDetailScreen', Given>(
    'ChallengeDetailScreen',
    () => import('@/features/challenges/page/ChallengeDetailScreen'),
  ),
  Guide: load('ChallengeGuideScreen', () => import('@/features/challenges/page/ChallengeGuideScreen')),
  'Challenge Members': load<'ChallengeMembersScreen', Given>(
    'ChallengeMembersScreen',
    () => import('@/features/challenges/members/ChallengeMembersScreen'),
  ),
  'Challenge Reply': load<'ChallengeReplyScreen', Given>(
    'ChallengeReplyScreen',
    () => import('@/features/challenges/highlights/ChallengeReplyScreen'),
  ),
};

/** A challenge with its pages, or why it can't be shown. */
export function ChallengePage() {
  const { challengeId } = useRoute<RouteProp<RootParams, 'Challenge'>>().params ?? {};
  const query = useChallengeQuery(challengeId);
  useFreshAround(challengeId);
  if (query.data?.id) return <InnerStack pages={PAGES} given={{ challengeId: query.data.id }} />;
  return (
    <OKA.Screen center>
      <QueryResult
        queries={[query]}
        loading={<OKA.Loading />}
        errorMessage="This challenge can’t be shown right now."
      >
        <OKA.ListEmpty title="This challenge doesn’t exist" body="It may have been removed." />
      </QueryResult>
      <OKA.NavTop />
    </OKA.Screen>
  );
}

/** The cards of the current challenge tell afterwards what has changed here; the page itself begins afresh next time. */
function useFreshAround(challengeId: string | undefined) {
  const queryClient = useQueryClient();
  useEffect(() => {
    if (challengeId) invalidateChallengeQueries(queryClient);
    return () => invalidateChallengeQueries(queryClient, challengeId);
  }, [queryClient, challengeId]);
}
