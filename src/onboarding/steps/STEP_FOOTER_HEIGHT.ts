import { Space } from '@/ui/theme/Space';

/** From the lower edge of the page to the upper edge of its button. */
export const STEP_FOOTER_HEIGHT = 49 + Space.M + Space.LL;
