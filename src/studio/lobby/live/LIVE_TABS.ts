/*
 * Lists the tab keys in the order of TAB_LABELS; the cast is needed because Object.keys returns
 * plain strings.
 */
import { type LiveTab, TAB_LABELS } from '@/data/vocabulary/liveCategories';

export const LIVE_TABS = Object.keys(TAB_LABELS) as LiveTab[];
