import { track } from '@/base/tracking/track';
import type { LiveTab } from '@/data/studios/contract/liveCategories';

export function chooseLiveTab(filterType: LiveTab, setFilterType: (filterType: LiveTab) => void): void {
  setFilterType(filterType);
  track('Live Now Tab Changed', { tab_type: filterType });
}
