import { getTextScale } from '@/platform/textSize/getTextScale';
import { deviceSizeClass } from '@/theme/deviceSize';

/** On a narrow phone or in a large font, most names need a second line. */
export const WORK_NAME_LINES = deviceSizeClass === 'small' || getTextScale() > 1 ? 2 : 1;
