import { deviceSizeClass } from '@/theme/deviceSize';
import { NAME_LINES } from '@/ui/texts/NAME_LINES';

/** The names of works are long: on a narrow phone they need a second line in any font. */
export const WORK_NAME_LINES = deviceSizeClass === 'small' ? 2 : NAME_LINES;
