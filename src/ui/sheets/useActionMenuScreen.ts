import { closeDialog, openDialog } from '@/base/navigation/dialogs';

import type { IconName } from '@/ui/icons/ICON_SVG';
import { useDialogAnswer } from './useDialogAnswer';

interface ActionMenuButton {
  text: string;
  icon: IconName;
  /** Runs in the screen that opened the menu, after the menu has closed. */
  onPress?: () => void;
}

export interface ActionMenuContent {
  isDark?: boolean;
  isDisableSwipe?: boolean;
  buttons: Omit<ActionMenuButton, 'onPress'>[];
}

interface ActionMenu extends Omit<ActionMenuContent, 'buttons'> {
  buttons: ActionMenuButton[];
  /** Runs after the menu has closed, with or without a choice. */
  onPop?: () => void;
}

/** Opens a menu of labelled buttons over the current screen. */
export function useActionMenuScreen({ buttons, onPop, ...content }: ActionMenu) {
  const dialogKey = useDialogAnswer({ buttons, onPop });
  return {
    openActionMenu: () =>
      openDialog('ActionMenu', {
        ...content,
        dialogKey,
        buttons: buttons.map(({ text, icon }) => ({ text, icon })),
      }),
    closeActionMenu: () => closeDialog(dialogKey),
  };
}
