import { type RouteProp, useRoute } from '@react-navigation/native';
import type { RootParams } from '@/base/navigation/RootParams';
import { cacheForSession } from '@/data/cache/cachePolicies';
import { useFlattenPages } from '@/data/cache/flattenPages';
import { useStudioSongsQuery } from '@/data/studios/studioPlaylist';
import { useStudioQuery } from '@/data/studios/studioRecord';
import { getNowPlayingSong } from '@/features/studio/player/nowPlayingSong';
import { StudioBottomSheet } from '@/features/studio/player/sheets/StudioBottomSheet';
import { StudioSheetResult } from '@/features/studio/player/sheets/StudioSheetResult';
import { useSheetRoute } from '@/ui/sheets/useSheetRoute';
import { LoadedStudioRecordTab } from './LoadedStudioRecordTab';
import { useStudioRecord } from './useStudioRecord';

export function StudioRecordTab() {
  const { studioId } = useRoute<RouteProp<RootParams, 'StudioRecord'>>().params;
  const sheet = useSheetRoute();
  const studioQuery = useStudioQuery({ args: { studioId }, options: cacheForSession });
  const songs = useStudioSongsQuery({ args: { studioId } });
  const playlist = useFlattenPages(songs.data);
  const studio = studioQuery.data?.data;
  const nowPlayingSong = studio && getNowPlayingSong(studio, playlist);
  const recorder = useStudioRecord(studio, nowPlayingSong);
  return (
    <StudioBottomSheet route={sheet} label="Audio clips" disableSwipeDown={recorder.phase !== undefined}>
      <StudioSheetResult queries={[studioQuery, songs]}>
        {studio && (
          <LoadedStudioRecordTab
            studio={studio}
            playlist={playlist}
            nowPlayingSong={nowPlayingSong}
            recorder={recorder}
            onClose={() => sheet.close()}
          />
        )}
      </StudioSheetResult>
    </StudioBottomSheet>
  );
}
