import { Space } from '@/theme/Space';

/** Space that lists leave below the safe area for the floating top bar. */
export const NAV_TOP_HEIGHT = Space.XXL;
