import { type RouteProp, useRoute } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { goTo } from '@/base/navigation/navigate';
import type { ChallengeParams } from '@/base/navigation/RootParams';
import { runAt } from '@/base/runAt';
import { serverNow } from '@/base/serverTime';
import { invalidateChallengeBoards } from '@/data/challenges/challengeBoards';
import { invalidateChallengeQueries, useChallengeQuery } from '@/data/challenges/challengeRecord';
import type { ChallengeRecord } from '@/data/challenges/contract/ChallengeRecord';
import { ChallengeLeaderboard } from '@/features/challenges/board/ChallengeLeaderboard';
import { ChallengeHighlights } from '@/features/challenges/highlights/ChallengeHighlights';
import { Space } from '@/theme/Space';
import { useScrolledPast } from '@/ui/layout/useScrolledPast';
import { OKA } from '@/ui/OKA';
import { ChallengeHeader } from './ChallengeHeader';
import { ChallengeTab } from './ChallengeTab';

/** The tab is part of the route, so that links can open either one. */
const showTab = (tab: 'progress' | 'highlights') => goTo('Challenge', { screen: 'Preview', params: { tab } });

/** The result of a challenge is known once it is over. */
function useReadAtEnd({ id, timeEnded }: ChallengeRecord = {}) {
  const queryClient = useQueryClient();
  const end = timeEnded?.getTime() ?? 0;
  useEffect(() => {
    if (!id || end <= serverNow()) return;
    const readAgain = () => {
      invalidateChallengeQueries(queryClient, id);
      invalidateChallengeBoards(queryClient, id);
    };
    return runAt(end, readAgain, serverNow);
  }, [queryClient, id, end]);
}

/** The main page of a challenge. */
export function ChallengePreviewScreen({ challengeId }: { challengeId: string }) {
  const { params } = useRoute<RouteProp<ChallengeParams, 'Preview'>>();
  const { data: challenge } = useChallengeQuery(challengeId);
  useReadAtEnd(challenge);
  const { isPast, handleScroll } = useScrolledPast(Space.XL + Space.XXXS);
  if (!challenge?.id) return null;
  const isProgress = params?.tab !== 'highlights';
  const header = <ChallengeHeader challenge={challenge} />;
  return (
    <OKA.Screen backgroundColor="Paper">
      <OKA.NavTop
        title={challenge.name}
        isSmall={isPast}
        icon="Info"
        onPressLabel={() => goTo('Challenge', { screen: 'Detail' })}
      />
      {isProgress ? (
        <ChallengeLeaderboard
          challenge={challenge}
          header={header}
          onScroll={handleScroll}
          onNavHighlights={() => showTab('highlights')}
        />
      ) : (
        <ChallengeHighlights challenge={challenge} header={header} onScroll={handleScroll} />
      )}
      <ChallengeTab
        isProgress={isProgress}
        setIsProgress={(isChosen) => showTab(isChosen ? 'progress' : 'highlights')}
      />
    </OKA.Screen>
  );
}
