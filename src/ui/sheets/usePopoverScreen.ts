import { closeDialog, openDialog } from '@/base/navigation/dialogs';

import type { PopoverButton, PopoverContent } from './PopoverParams';
import { useDialogAnswer } from './useDialogAnswer';

interface PopoverDialog extends PopoverContent {
  buttons: PopoverButton[];
  /** Runs after the dialog has closed, with or without a button. */
  onPop?: () => void;
}

/** Opens a dialog over the current screen. The handlers of its buttons run here, with the current state. */
export function usePopoverScreen({ buttons, onPop, ...content }: PopoverDialog) {
  const dialogKey = useDialogAnswer({ buttons, onPop });
  return {
    openPopover: () =>
      openDialog('Popover', {
        ...content,
        dialogKey,
        buttons: buttons.map(({ text, type }) => ({ text, type })),
      }),
    /** Closes the dialog without an answer; `onPop` runs even if none is open. */
    closePopover: () => closeDialog(dialogKey),
  };
}
