import { type LiveTab, TAB_LABELS } from '@/data/studios/contract/liveCategories';

export const LIVE_TABS = Object.keys(TAB_LABELS) as LiveTab[];
