import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';

const side = Width.ImageXL + 2 * Space.M;

export const DIALOG_PICTURE_SIZE = { width: side, height: side };
