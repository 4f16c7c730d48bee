import { IMG_LEAGUES } from '@/theme/IMG_LEAGUES';
import type { PopoverContent } from '@/ui/sheets/usePopoverScreen';
import { DIALOG_PICTURE_SIZE } from './DIALOG_PICTURE_SIZE';

/** Shared content of the dialogs about a lost connection. Callers add the body and the buttons. */
export const CONNECTION_PROBLEM: PopoverContent = {
  isDark: true,
  alignContent: 'center',
  isDisableSwipe: true,
  assetUrl: IMG_LEAGUES.Cactus,
  assetSize: DIALOG_PICTURE_SIZE,
  title: { children: 'Uh oh, there seems to be a problem with connecting. ' },
};
