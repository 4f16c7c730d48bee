import { View } from 'react-native';
import { type LiveTab, TAB_LABELS } from '@/data/studios/contract/liveCategories';
import { GoldenHourInfoBanner } from '@/features/studio/lobby/GoldenHourInfoBanner';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { chooseLiveTab } from './chooseLiveTab';
import { LIVE_TABS } from './LIVE_TABS';

interface Props {
  filterType: LiveTab;
  setFilterType: (filterType: LiveTab) => void;
}

/** Filters of the "Live" tab, and the banner of a golden hour. */
export const StudiosTabs = ({ filterType, setFilterType }: Props) => (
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
