import { NAV_HEIGHT } from '@/base/screen';
import { Space } from '@/theme/Space';

/** Height that the tab bar and the minimized studio cover at the end of a tab's page. */
export const COVERED_BY_TABS = NAV_HEIGHT + Space.XXXXXL;
