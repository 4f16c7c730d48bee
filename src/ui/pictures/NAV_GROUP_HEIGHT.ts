import { Space } from '@/theme/Space';

/** Height of the picture behind the header of a group, a challenge or a quest. */
export const NAV_GROUP_HEIGHT = Space.XXXL + Space.L;
