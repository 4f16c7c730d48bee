import { getTextScale } from '@/platform/textSize/getTextScale';

/** Two cards share a row, unless the texts are so large that each card needs a whole one. */
export const SHARED_ROW = { flexGrow: 1, flexBasis: 140 * getTextScale() } as const;
