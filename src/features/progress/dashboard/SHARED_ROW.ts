import { getTextScale } from '@/platform/textSize/getTextScale';

/** Two cards stand side by side, unless the texts are so large that each needs the whole row. */
export const SHARED_ROW = { flexGrow: 1, flexBasis: 140 * getTextScale() } as const;
