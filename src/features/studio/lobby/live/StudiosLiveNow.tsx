import { useQueryClient } from '@tanstack/react-query';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { FeatureFlagKey } from '@/base/flags/FeatureFlagKey';
import { useFeatureFlagEnabled } from '@/base/flags/useFeatureFlag';
import { invalidateAppStatusQuery } from '@/data/news/appStatus';
import type { LiveNowStudio } from '@/data/studios/contract/LiveNowStudio';
import { type LiveTab, TAB_TO_CATEGORY_MAP } from '@/data/studios/contract/liveCategories';
import { invalidateStudiosInProgress, useLiveNow, useRetryLiveNow } from '@/data/studios/liveNow';
import { StudioPreviewSheet } from '@/features/studio/lobby/preview/StudioPreviewSheet';
import { useStudioPreview } from '@/features/studio/lobby/preview/useStudioPreview';
import { StudioPreview } from '@/features/studio/lobby/public/StudioPreview';
import { COVERED_BY_TABS } from '@/ui/layout/COVERED_BY_TABS';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { OKA } from '@/ui/OKA';
import { StudioGridCategory } from './StudioGridCategory';
import { StudiosTabs } from './StudiosTabs';
import { StudiosWelcomeHeader } from './StudiosWelcomeHeader';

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
