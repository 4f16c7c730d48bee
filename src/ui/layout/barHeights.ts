import { NAV_HEIGHT } from '@/base/screen';
import { Space } from '@/theme/Space';

/** Space that lists leave below the safe area for the floating top bar. */
export const NAV_TOP_HEIGHT = Space.XXL;

/** Height that the tab bar and the minimized studio cover at the end of a tab's page. */
export const COVERED_BY_TABS = NAV_HEIGHT + Space.XXXXXL;
