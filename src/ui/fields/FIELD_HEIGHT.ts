import { Font } from '@/theme/Font';
import { Space } from '@/theme/Space';

/** Height of a text field with one line, for fields of other kinds beside it. */
export const FIELD_HEIGHT = Font.Body2.Line + 2 * Space.S + 2;
