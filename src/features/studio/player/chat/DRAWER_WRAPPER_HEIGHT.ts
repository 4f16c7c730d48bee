import { DIM_HEIGHT, NAV_HEIGHT_TOP } from '@/base/screen';
import { Space } from '@/theme/Space';

/** Height of the panel behind the open chat drawer. */
export const DRAWER_WRAPPER_HEIGHT = DIM_HEIGHT + Space.L - NAV_HEIGHT_TOP - 5 * Space.XL;
