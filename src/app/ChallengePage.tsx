import { type RouteProp, useRoute } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import type { ChallengeParams, RootParams } from '@/base/navigation/RootParams';
import { invalidateChallengeQueries, useChallengeQuery } from '@/data/challenges/challengeRecord';
import { Gone } from '@/ui/layout/Gone';
import { QueryResult } from '@/ui/layout/QueryResult';
import { OKA } from '@/ui/OKA';
import { InnerStack, type Pages } from './InnerStack';
import { load } from './load';

interface Given {
  challengeId: string;
}

const PAGES: Pages<ChallengeParams, Given> = {
  Preview: load('ChallengePreviewScreen', () => import('@/features/challenges/page/ChallengePreviewScreen')),
  Detail: load('ChallengeDetailScreen', () => import('@/features/challenges/page/ChallengeDetailScreen')),
  Guide: load('ChallengeGuideScreen', () => import('@/features/challenges/page/ChallengeGuideScreen')),
  'Challenge Members': load(
    'ChallengeMembersScreen',
    () => import('@/features/challenges/members/ChallengeMembersScreen'),
  ),
  'Challenge Reply': load('ChallengeReplyScreen', () => import('./chatScreens')),
};

export function ChallengePage() {
  const { challengeId } = useRoute<RouteProp<RootParams, 'Challenge'>>().params ?? {};
  const query = useChallengeQuery(challengeId);
  useFreshAround(challengeId);
  if (query.data?.id) return <InnerStack pages={PAGES} given={{ challengeId: query.data.id }} />;
  return (
    <OKA.Screen center>
      <OKA.NavTop />
      <QueryResult queries={[query]} loading={<OKA.Loading />} what="challenge">
        <Gone what="challenge" />
      </QueryResult>
    </OKA.Screen>
  );
}

/**
 * Marks the current challenge as stale, because other pages show it too. This challenge itself is refetched the next
 * time that it opens.
 */
function useFreshAround(challengeId: string | undefined) {
  const queryClient = useQueryClient();
  useEffect(() => {
    if (challengeId) invalidateChallengeQueries(queryClient);
    return () => invalidateChallengeQueries(queryClient, challengeId);
  }, [queryClient, challengeId]);
}
