import { Space } from '@/theme/Space';

/** The room that a list leaves for the floating top bar, below the safe area. */
export const NAV_TOP_HEIGHT = Space.XXL;
