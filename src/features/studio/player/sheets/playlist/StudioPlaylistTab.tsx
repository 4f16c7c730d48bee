import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { goTo } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import { cacheForSession } from '@/data/cache/cachePolicies';
import { useFlattenPages } from '@/data/cache/flattenPages';
import { useStudioSongsQuery } from '@/data/studios/studioPlaylist';
import { useStudioQuery } from '@/data/studios/studioRecord';
import { STUDIO_DEMO_ID } from '@/data/users/contract/onboarding';
import { StudioBottomSheet } from '@/features/studio/player/sheets/StudioBottomSheet';
import { StudioSheetResult } from '@/features/studio/player/sheets/StudioSheetResult';
import { useSheetRoute } from '@/ui/sheets/useSheetRoute';
import { LoadedStudioPlaylistTab } from './LoadedStudioPlaylistTab';

export function StudioPlaylistTab() {
  const { studioId } = useRoute<RouteProp<RootParams, 'StudioPlaylist'>>().params;
  const sheet = useSheetRoute();
  const [isSearching, setIsSearching] = useState(false);
  const studio = useStudioQuery({ args: { studioId }, options: cacheForSession });
  const songs = useStudioSongsQuery({
    args: { studioId },
    options: { enabled: studioId !== STUDIO_DEMO_ID },
  });
  const playlist = useFlattenPages(songs.data);
  return (
    <StudioBottomSheet route={sheet} label="Playlist" isRaised={isSearching}>
      <StudioSheetResult queries={[studio, songs]}>
        {studio.data && (
          <LoadedStudioPlaylistTab
            studio={studio.data.data}
            playlist={playlist}
            onSearch={setIsSearching}
            onOpenWork={(songId) => sheet.close(() => goTo('Work', { songId }))}
          />
        )}
      </StudioSheetResult>
    </StudioBottomSheet>
  );
}
