import { useQueryClient } from '@tanstack/react-query';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FeatureFlagKey } from '@/base/flags/FeatureFlagKey';
import { useFeatureFlagEnabled } from '@/base/flags/useFeatureFlag';
import { TRK_ONBOARD } from '@/base/tracking/events';
import { track } from '@/base/tracking/track';
import { invalidateAppStatusQuery } from '@/data/news/appStatus';
import { useListenStatsQuery } from '@/data/progress/practiceStats';
import type { LiveNowStudio } from '@/data/studios/contract/LiveNowStudio';
import { type LiveTab, TAB_LABELS, TAB_TO_CATEGORY_MAP } from '@/data/studios/contract/liveCategories';
import { invalidateStudiosInProgress, useLiveNow, useRetryLiveNow } from '@/data/studios/liveNow';
import { OnboardListenerState } from '@/data/users/contract/onboarding';
import { useMe } from '@/data/users/MeContext';
import { useConnectOnboard } from '@/data/users/useConnectOnboard';
import { GoldenHourInfoBanner } from '@/features/studio/lobby/GoldenHourInfoBanner';
import { StudioPreviewSheetContent } from '@/features/studio/lobby/preview/StudioPreviewSheetContent';
import { useStudioPreview } from '@/features/studio/lobby/preview/useStudioPreview';
import { StudioPreview } from '@/features/studio/lobby/public/StudioPreview';
import { Space } from '@/theme/Space';
import { COVERED_BY_TABS } from '@/ui/layout/barHeights';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { OKA } from '@/ui/OKA';
import { chooseLiveTab, LIVE_TABS } from './liveTabs';
import { StudioGridCategory } from './StudioGridCategory';

/** New listeners see a single grid, whose studios the server selects. */
const FIRST_CATEGORIES = ['studio_popular'];

interface Props {
  filterType: LiveTab;
  setFilterType: (filterType: LiveTab) => void;
  isListenOnboardComplete: boolean;
}

export function StudiosLiveNow({ filterType, setFilterType, isListenOnboardComplete }: Props) {
  const isOnboarding = !isListenOnboardComplete;
  const hasFilterSheet = useFeatureFlagEnabled(FeatureFlagKey.LiveNowFilterSheet);
  const categories = isOnboarding ? FIRST_CATEGORIES : TAB_TO_CATEGORY_MAP[filterType];
  const lastCategory = isOnboarding ? 'onboarding' : (categories.at(-1) ?? '');
  const last = useLiveNow({ args: { category: lastCategory } });
  const retry = useRetryLiveNow(isOnboarding ? [lastCategory] : categories);
  const refresh = useRefresh();
  const { openPreview, ...preview } = useStudioPreview(filterType);

  const renderCategory = useCallback(
    ({ item: category }: { item: string }) => (
      <Category key={category} category={category} isOnboarding={isOnboarding} openPreview={openPreview} />
    ),
    [isOnboarding, openPreview],
  );

  return (
    <>
      <OKA.List
        data={categories}
        renderItem={renderCategory}
        keyExtractor={(category) => category}
        height="100%"
        withNavPadding={!isOnboarding}
        isEnded={!last.isPending}
        onEndReached={() => {
          if (last.hasNextPage && !last.isFetchingNextPage) void last.fetchNextPage();
        }}
        {...refresh}
        ListFooterComponent={
          <View style={{ minHeight: COVERED_BY_TABS }}>{retry && <ReadFailed onRetry={retry} />}</View>
        }
        ListHeaderComponent={
          isOnboarding ? (
            <StudiosWelcomeHeader />
          ) : hasFilterSheet ? (
            <OKA.Space.S />
          ) : (
            <StudiosTabs filterType={filterType} setFilterType={setFilterType} />
          )
        }
      />
      <StudioPreviewSheet {...preview} />
    </>
  );
}

/** Invites users who have never listened to join a studio. */
function StudiosWelcomeHeader() {
  const { uid, onboardListenerState } = useMe().me;
  const { isFetched } = useListenStatsQuery({ args: { meUid: uid } });
  const { updateOnboardListenerState } = useConnectOnboard();
  const insets = useSafeAreaInsets();
  const isNew = onboardListenerState <= OnboardListenerState.New;
  // Once the stats are loaded, users who have listened before see the full tab instead.
  if (!isFetched) return null;

  const skip = () => {
    track(TRK_ONBOARD.FTEJoinStudioSkipped);
    updateOnboardListenerState(OnboardListenerState.Finished);
  };
  return (
    <View style={{ paddingTop: insets.top + Space.L, paddingHorizontal: Space.M, paddingBottom: Space.L }}>
      <OKA.Text.H1>Explore live studios</OKA.Text.H1>
      <OKA.Space.XS />
      <OKA.Text.Body2 color="Pebble">
        {`See how others practice live. Try tapping on ${
          isNew ? 'someone to drop in and listen.' : 'another studio to continue.'
        }`}
      </OKA.Text.Body2>
      {!isNew && (
        <>
          <OKA.Space.S />
          <OKA.Text.Body2 bold role="link" onPress={skip}>
            {'Skip for now >'}
          </OKA.Text.Body2>
        </>
      )}
    </View>
  );
}

/** Filters of the "Live" tab, and the banner of a golden hour. */
const StudiosTabs = ({ filterType, setFilterType }: Pick<Props, 'filterType' | 'setFilterType'>) => (
  <View style={{ paddingHorizontal: Space.M, paddingVertical: Space.M, gap: Space.M }}>
    <OKA.SortControl
      filterTypes={LIVE_TABS}
      filterType={filterType}
      filterLabelMap={TAB_LABELS}
      onFilter={(key) => chooseLiveTab(key as LiveTab, setFilterType)}
      noToggle
      scrollEnabled
    />
    <GoldenHourInfoBanner />
  </View>
);

interface CategoryProps {
  category: string;
  isOnboarding: boolean;
  openPreview: (studio: LiveNowStudio, category: string) => void;
}

function Category({ category, isOnboarding, openPreview }: CategoryProps) {
  const open = useCallback((studio: LiveNowStudio) => openPreview(studio, category), [openPreview, category]);
  return (
    <StudioGridCategory
      category={category}
      isOnboarding={isOnboarding}
      renderItem={({ item }) => <StudioPreview studio={item} columns={isOnboarding ? 2 : 3} onPress={open} />}
    />
  );
}

interface StudioPreviewSheetProps {
  studio?: LiveNowStudio;
  isOpen: boolean;
  onClose: () => void;
  joinStudio: (previewTime: number) => void;
  onPreNavigate: () => void;
}

const StudioPreviewSheet = ({ studio, isOpen, onClose, ...actions }: StudioPreviewSheetProps) => (
  <OKA.Sheet.Base center label="Studio" modalVisible={isOpen} setModalVisible={onClose}>
    {studio && <StudioPreviewSheetContent key={studio.id} studio={studio} {...actions} />}
  </OKA.Sheet.Base>
);

function useRefresh() {
  const queryClient = useQueryClient();
  const [refreshing, setRefreshing] = useState(false);
  const onRefresh = async () => {
    setRefreshing(true);
    invalidateStudiosInProgress(queryClient);
    await invalidateAppStatusQuery(queryClient);
    setRefreshing(false);
  };
  return { refreshing, onRefresh };
}
