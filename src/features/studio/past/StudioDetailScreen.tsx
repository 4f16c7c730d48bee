import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import { useFlattenPages } from '@/data/cache/flattenPages';
import { LIMIT } from '@/data/contract/LIMIT';
import type { FeedbackRecord } from '@/data/studios/contract/FeedbackRecord';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioFeedbacksQuery } from '@/data/studios/studioFeedbacks';
import { useStudioJournalQuery } from '@/data/studios/studioJournal';
import { useListenersToStudioQuery } from '@/data/studios/studioListeners';
import { useStudioSongsQuery } from '@/data/studios/studioPlaylist';
import { useStudioQuery } from '@/data/studios/studioRecord';
import { useMe } from '@/data/users/MeContext';
import type { Recording } from '@/data/works/contract/Recording';
import { useRecordingsByStudioQuery } from '@/data/works/recordings';
import { StudioDetailStats } from '@/features/studio/past/public/StudioDetailStats';
import { RecordingListItem } from '@/features/works/public/RecordingListItem';
import { formatHHMMfromMins } from '@/format/durations';
import { formatNumberToString, formatPluralString } from '@/format/numbers';
import { IMG_LEVEL } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { KeyboardPage } from '@/ui/layout/KeyboardPage';
import { QueryResult } from '@/ui/layout/QueryResult';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { OKA } from '@/ui/OKA';
import { getFeedbackGroups } from './getFeedbackGroups';
import { StudioDetailHeader } from './StudioDetailHeader';
import { StudioNotes } from './StudioNotes';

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

interface StudioFiguresProps {
  studio: StudioRecord;
  isOwn: boolean;
  /** XP that the user has earned by listening. */
  listenXpCount: number;
}

const LIGHTNING = { uri: IMG_LEVEL.LightningIcon, width: Space.M, height: Space.M };

/** The studio's duration, and the XP that the user has earned in it as its player or a listener. */
function StudioFigures({ studio, isOwn, listenXpCount }: StudioFiguresProps) {
  const { xpCount, bonusXpCount, totalMinutes } = studio;
  const earned = isOwn ? xpCount && xpCount + bonusXpCount : listenXpCount;
  if (xpCount <= 0 && earned <= 0) return null;
  return (
    <View style={styles.figures}>
      {xpCount > 0 && (
        <OKA.PillIconLabel xs icon="Timer_S" label={`${formatHHMMfromMins(totalMinutes)} played`} />
      )}
      {earned > 0 && (
        <OKA.PillIconLabel xs icon={LIGHTNING} label={`${formatNumberToString(earned)} XP earned`} />
      )}
    </View>
  );
}

interface SummaryFeedbackProps {
  studioId: string;
  feedbacks: readonly FeedbackRecord[];
}

const SummaryFeedback = ({ studioId, feedbacks }: SummaryFeedbackProps) => (
  <View>
    <OKA.Flex row align style={{ zIndex: 1 }}>
      <OKA.Text.H4>Feedback</OKA.Text.H4>
      <OKA.Text.Desc1
        color="Pebble"
        aria-label="See all of the feedback"
        onPress={() => goTo('StudioFeedback', { studioId, isLight: true })}
      >
        See all
      </OKA.Text.Desc1>
    </OKA.Flex>
    {getFeedbackGroups(feedbacks).map(({ request, count }) => (
      <View key={request} style={styles.feedbackGroup}>
        <OKA.Text.Body2>{request}</OKA.Text.Body2>
        <OKA.Text.Desc1 color="Pebble">{formatPluralString(count, 'response')}</OKA.Text.Desc1>
      </View>
    ))}
    <OKA.Line withMargin color="Paper" />
  </View>
);

const StudioClips = ({ recordings }: { recordings: readonly Recording[] }) => (
  <View>
    <OKA.Flex row align style={{ zIndex: 1 }}>
      <OKA.Text.H4>Audio clips</OKA.Text.H4>
      <OKA.Text.Desc1 color="Pebble" aria-label="See all audio clips" onPress={() => goTo('RecordingList')}>
        See all
      </OKA.Text.Desc1>
    </OKA.Flex>
    <View style={styles.clips}>
      {recordings.map((recording) => (
        <RecordingListItem
          key={recording.id}
          recording={recording}
          onPress={() => goTo('RecordingPlayScreen', { recording })}
        />
      ))}
    </View>
    <OKA.Line withMargin color="Paper" />
  </View>
);

const styles = StyleSheet.create({
  clips: { gap: Space.XS, paddingTop: Space.S },
  feedbackGroup: { gap: Space.XXXS, paddingTop: Space.S },
  figures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: Space.XS,
    paddingTop: Space.M,
  },
});
