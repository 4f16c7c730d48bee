import { Space } from '@/theme/Space';

/** Space below the last row, so that it can be scrolled out of the fade above the buttons. */
export const ABOVE_FADE = 2 * Space.XXXL;
