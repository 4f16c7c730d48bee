import { track } from '@/base/tracking/track';
import { type LiveTab, TAB_LABELS } from '@/data/studios/contract/liveCategories';

export const LIVE_TABS = Object.keys(TAB_LABELS) as LiveTab[];

export function chooseLiveTab(filterType: LiveTab, setFilterType: (filterType: LiveTab) => void): void {
  setFilterType(filterType);
  track('Live Now Tab Changed', { tab_type: filterType });
}
