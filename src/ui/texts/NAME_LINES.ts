import { getTextScale } from '@/platform/textSize/getTextScale';

/** In a large font, most names need a second line. */
export const NAME_LINES = getTextScale() > 1 ? 2 : 1;
