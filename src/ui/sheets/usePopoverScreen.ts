import { closeDialog, openDialog } from '@/base/navigation/dialogs';

import type { PopoverButton, PopoverContent } from './PopoverParams';
import { useDialogAnswer } from './useDialogAnswer';

interface PopoverDialog extends PopoverContent {
  buttons: PopoverButton[];
  /** Runs whenever the dialog has closed, with or without a button. */
  onPop?: () => void;
}

/** A dialog of the screen that calls this; its buttons act here, as they are when the answer comes. */
export function usePopoverScreen({ buttons, onPop, ...content }: PopoverDialog) {
  const dialogKey = useDialogAnswer({ buttons, onPop });
  return {
    openPopover: () =>
      openDialog('Popover', {
        ...content,
        dialogKey,
        buttons: buttons.map(({ text, type }) => ({ text, type })),
      }),
    /** Removes the dialog without an answer; `onPop` runs even if none is open. */
    closePopover: () => closeDialog(dialogKey),
  };
}
