import { IMG_LEAGUES } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import type { PopoverContent } from '@/ui/sheets/usePopoverScreen';

const side = Width.ImageXL + 2 * Space.M;

export const DIALOG_PICTURE_SIZE = { width: side, height: side };

/** Shared content of the dialogs about a lost connection. Callers add the body and the buttons. */
export const CONNECTION_PROBLEM: PopoverContent = {
  isDark: true,
  alignContent: 'center',
  isDisableSwipe: true,
  assetUrl: IMG_LEAGUES.Cactus,
  assetSize: DIALOG_PICTURE_SIZE,
  title: { children: 'Uh oh, there seems to be a problem with connecting. ' },
};
