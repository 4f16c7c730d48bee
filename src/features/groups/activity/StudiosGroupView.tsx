import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { closeToTabs, goTo } from '@/base/navigation/navigate';
import { track } from '@/base/tracking/track';
import { invalidateGroupStudios, useGroupsLiveNow } from '@/data/groups/groupStudios';
import type { LiveNowStudio } from '@/data/studios/contract/LiveNowStudio';
import { useMe } from '@/data/users/MeContext';
import { useDockedStudioContext } from '@/features/studio/engine/public/studioHooks';
import { StudioPreview } from '@/features/studio/lobby/public/StudioPreview';
import { Space } from '@/theme/Space';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';

export function StudiosGroupView({ groupId }: { groupId: string }) {
  const queryClient = useQueryClient();
  const { uid } = useMe().me;
  const { setListeningToStudio } = useDockedStudioContext();
  const query = useGroupsLiveNow({ args: { groupId } });
  const studios = usePagedList(query);
  useEffect(() => () => invalidateGroupStudios(queryClient, groupId), [queryClient, groupId]);

  const join = (studio: LiveNowStudio) => {
    track('Studio Joined', { userId: uid, source: 'group', previewTime: 0 }, { logToAppsFlyer: true });
    setListeningToStudio(studio.id);
    closeToTabs();
  };
  return (
    <OKA.List
      {...studios}
      width="100%"
      height="100%"
      data={studios.data.length > 0 ? [studios.data] : []}
      keyExtractor={() => 'studios'}
      renderItem={({ item }) => (
        <View style={styles.grid}>
          {item.map((studio) => (
            <StudioPreview key={studio.id} studio={studio} onPress={join} />
          ))}
        </View>
      )}
      refreshing={query.isRefetching}
      onRefresh={() => invalidateGroupStudios(queryClient, groupId)}
      emptyIcon="MusicNote"
      emptyTitle="Start the trend!"
      emptyBody="Open a studio to start practicing with friends and the community."
      emptyButtonText="Start practicing"
      emptyOnPress={() => goTo('CreateStudio', { onboardFirstStudio: false })}
    />
  );
}

const styles = StyleSheet.create({
  /** One point wider than its tiles, so that three still fit into a row after rounding. */
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginLeft: Space.M, marginRight: Space.M - 1 },
});
