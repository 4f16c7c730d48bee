import { type RouteProp, useRoute } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import type { RootParams } from '@/base/navigation/RootParams';
import { cacheForSession } from '@/data/cache/cachePolicies';
import { invalidateKeys } from '@/data/cache/cacheUpdates';
import { getListenerCountKey, getStudioListenersKey } from '@/data/studios/studioListeners';
import { useStudioQuery } from '@/data/studios/studioRecord';
import { StudioBottomSheet } from '@/features/studio/player/sheets/StudioBottomSheet';
import { StudioSheetResult } from '@/features/studio/player/sheets/StudioSheetResult';
import { useSheetRoute } from '@/ui/sheets/useSheetRoute';
import { LoadedStudioAudienceTab } from './LoadedStudioAudienceTab';

export function StudioAudienceTab() {
  const { key, params } = useRoute<RouteProp<RootParams, 'StudioAudience'>>();
  const { studioId } = params;
  const sheet = useSheetRoute();
  const [isSearching, setIsSearching] = useState(false);
  const studio = useStudioQuery({ args: { studioId }, options: cacheForSession });
  const queryClient = useQueryClient();
  useEffect(
    () => () =>
      invalidateKeys(queryClient, [
        getListenerCountKey(studioId, false),
        getStudioListenersKey({ studioId }),
      ]),
    [queryClient, studioId],
  );
  return (
    <StudioBottomSheet route={sheet} label="Audience" isRaised={isSearching}>
      <StudioSheetResult queries={[studio]}>
        {studio.data && (
          <LoadedStudioAudienceTab
            studio={studio.data.data}
            routeKey={key}
            isSearching={isSearching}
            onSearch={setIsSearching}
          />
        )}
      </StudioSheetResult>
    </StudioBottomSheet>
  );
}
