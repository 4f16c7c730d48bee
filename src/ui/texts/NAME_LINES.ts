import { getTextScale } from '@/platform/textSize/getTextScale';
import { deviceSizeClass } from '@/theme/deviceSize';

/** In a large font, most names need a second line. */
export const NAME_LINES = getTextScale() > 1 ? 2 : 1;

/** The names of works are long: on a narrow phone they need a second line in any font. */
export const WORK_NAME_LINES = deviceSizeClass === 'small' ? 2 : NAME_LINES;
