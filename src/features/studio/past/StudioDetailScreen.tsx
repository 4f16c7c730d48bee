import { type RouteProp, useRoute } from '@react-navigation/native';
import type { RootParams } from '@/base/navigation/RootParams';
import { useFlattenPages } from '@/data/cache/flattenPages';
import { LIMIT } from '@/data/contract/LIMIT';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioFeedbacksQuery } from '@/data/studios/studioFeedbacks';
import { useStudioJournalQuery } from '@/data/studios/studioJournal';
import { useListenersToStudioQuery } from '@/data/studios/studioListeners';
import { useStudioSongsQuery } from '@/data/studios/studioPlaylist';
import { useStudioQuery } from '@/data/studios/studioRecord';
import { useMe } from '@/data/users/MeContext';
import { useRecordingsByStudioQuery } from '@/data/works/recordings';
import { StudioDetailStats } from '@/features/studio/past/public/StudioDetailStats';
import { KeyboardPage } from '@/ui/layout/KeyboardPage';
import { QueryResult } from '@/ui/layout/QueryResult';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { OKA } from '@/ui/OKA';
import { StudioClips } from './StudioClips';
import { StudioDetailHeader } from './StudioDetailHeader';
import { StudioFigures } from './StudioFigures';
import { StudioNotes } from './StudioNotes';
import { SummaryFeedback } from './SummaryFeedback';

/** Details of a finished studio. */
export function StudioDetailScreen() {
  const { studioId, listenXpCount = 0 } = useRoute<RouteProp<RootParams, 'StudioDetail'>>().params;
  const query = useStudioQuery({ args: { studioId } });
  return (
    <OKA.Screen>
      <OKA.NavTop isSmall noScroll title="studio" />
      <QueryResult queries={[query]} loading={<OKA.Loading />} what="studio">
        {query.data && <StudioDetail studio={query.data.data} listenXpCount={listenXpCount} />}
      </QueryResult>
    </OKA.Screen>
  );
}

function StudioDetail({ studio, listenXpCount }: { studio: StudioRecord; listenXpCount: number }) {
  const { uid } = useMe().me;
  const isOwn = studio.authorId === uid;
  const args = { studioId: studio.id };
  const listenersQuery = useListenersToStudioQuery({ args: { ...args, orderBy: 'stats', limit: LIMIT.S } });
  const playlist = useStudioSongsQuery({ args });
  const journal = useStudioJournalQuery({ args: { ...args, meUid: uid }, options: { enabled: isOwn } });
  const feedbacks = useFlattenPages(useStudioFeedbacksQuery({ args, options: { enabled: isOwn } }).data);
  const recordings = useFlattenPages(useRecordingsByStudioQuery({ args }).data);
  if (listenersQuery.isPending || journal.isLoading) return <OKA.Loading />;
  return (
    <KeyboardPage>
      <StudioDetailStats
        studioId={studio.id}
        listeners={listenersQuery}
        playlist={playlist}
        ListHeaderComponent={
          <>
            <StudioDetailHeader studio={studio} isOwn={isOwn} />
            <StudioFigures studio={studio} isOwn={isOwn} listenXpCount={listenXpCount} />
            <OKA.Space.L />
            {journal.data && <StudioNotes studio={studio} stored={journal.data.data} />}
            {journal.isLoadingError && <ReadFailed onRetry={() => journal.refetch()} />}
          </>
        }
      >
        {feedbacks.length > 0 && <SummaryFeedback studioId={studio.id} feedbacks={feedbacks} />}
        {recordings.length > 0 && <StudioClips recordings={recordings} />}
      </StudioDetailStats>
    </KeyboardPage>
  );
}
