import { type RouteProp, useRoute } from '@react-navigation/native';
import { goToTab } from '@/app/base/navigation/navigate';
import type { RootParams } from '@/app/base/navigation/RootParams';
import { useFlattenPages } from '@/data/cache/flattenPages';
import { LIMIT } from '@/data/contract/LIMIT';
import { getFirstName } from '@/data/format/getFirstName';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useListenersToStudioQuery } from '@/data/studios/studioListeners';
import { useStudioQuery } from '@/data/studios/studioRecord';
import { useStudioSongsQuery } from '@/data/works/useStudioSongsQuery';
import { StudioDetailStats } from '@/progress/public/StudioDetailStats';
import { LoadingList } from '@/ui/lists/LoadingList';
import { OKA } from '@/ui/OKA';
import { Spotlight } from '@/ui/pictures/Spotlight';
import { Space } from '@/ui/theme/Space';
import { StudioCompleteHeader } from './public/StudioCompleteHeader';

/** A listener's look back at a studio that has just ended. */
export function StudioCompleteListenerSummaryScreen() {
  const { studioId } = useRoute<RouteProp<RootParams, 'StudioCompleteListenerSummary'>>().params;
  const { data } = useStudioQuery({ args: { studioId } });
  return (
    <OKA.Page backgroundColor="DeepSpace" includeSafeAreaInsets>
      {data ? (
        <LoadedCompleteSummaryScreen studio={data.data} />
      ) : (
        <LoadingList colorMode="dark" count={8} height={Space.XXXL} style={{ padding: Space.M }} />
      )}
    </OKA.Page>
  );
}

function getTitle({ author, isPerformance }: StudioRecord): string {
  const firstName = getFirstName(author?.name);
  const what = isPerformance ? 'performance' : 'studio';
  return `${firstName ? `${firstName}'s` : 'This'} ${what} has ended`;
}

function LoadedCompleteSummaryScreen({ studio }: { studio: StudioRecord }) {
  const args = { studioId: studio.id };
  const listeners = useListenersToStudioQuery({ args: { ...args, orderBy: 'stats', limit: LIMIT.S } });
  const { data: playlist } = useStudioSongsQuery({ args });
  const songs = useFlattenPages(playlist);
  return (
    <>
      <Spotlight isRotate />
      <StudioDetailStats
        isDark
        studioId={studio.id}
        listeners={useFlattenPages(listeners.data)}
        studioSongs={playlist && songs}
        ListHeaderComponent={
          <>
            <StudioCompleteHeader isDark studio={studio} title={getTitle(studio)} />
            <OKA.Space.L />
          </>
        }
      />
      <OKA.ButtonSticky isDark hasGradient buttonText="Back" onPress={() => goToTab('Live')} />
    </>
  );
}
