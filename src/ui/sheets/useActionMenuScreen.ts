import type { ActionMenuParams } from '@/base/navigation/DialogParams';
import { closeDialog, openDialog } from '@/base/navigation/dialogs';
import { useDialogAnswer } from './dialogHooks';

type ActionMenuButton = ActionMenuParams['buttons'][number] & {
  /** Runs in the screen that opened the menu, after the menu has closed. */
  onPress?: () => void;
};

interface ActionMenu extends Omit<ActionMenuParams, 'dialogKey' | 'buttons'> {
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
