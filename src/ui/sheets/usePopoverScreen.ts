import type { PopoverParams } from '@/base/navigation/DialogParams';
import { closeDialog, openDialog } from '@/base/navigation/dialogs';
import { useDialogAnswer } from './dialogHooks';

export type PopoverContent = Omit<PopoverParams, 'dialogKey' | 'buttons'>;

export type PopoverButton = PopoverParams['buttons'][number] & {
  /** Runs in the screen that opened the dialog, after the dialog has closed. */
  onPress?: () => void;
};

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
