import { useCallback } from 'react';
import { FeatureFlagKey } from '@/base/flags/FeatureFlagKey';
import { useFeatureFlagEnabled } from '@/base/flags/useFeatureFlag';
import { goTo } from '@/base/navigation/navigate';
import { useInstantSearch } from '@/features/search/public/InstantSearch';
import type { SearchItem, SearchType } from './SearchItem';

export function useOpenSearchItem(searchType: SearchType) {
  const { sendClick } = useInstantSearch();
  const isMeilisearchOn = useFeatureFlagEnabled(FeatureFlagKey.SearchSongsUsingMeilisearch);
  // Meilisearch doesn't count clicks.
  const hasClicks = searchType !== 'works' || !isMeilisearchOn;
  return useCallback(
    (item: SearchItem) => {
      if (hasClicks) sendClick(item, 'Explore Tab Item');
      if (searchType === 'people') goTo('Profile', { userId: item.uid });
      else if (!item.id) return;
      else if (searchType === 'groups') goTo('GroupPreview', { groupId: item.id });
      else goTo('Work', { songId: item.id });
    },
    [hasClicks, searchType, sendClick],
  );
}
