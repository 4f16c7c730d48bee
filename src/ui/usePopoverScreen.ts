import { useEffect, useEffectEvent, useId } from 'react';

import { closeDialog, hearDialog, openDialog } from '@/app/base/navigation/dialogs';

import type { PopoverButton, PopoverContent } from './PopoverParams';

export interface PopoverDialog extends PopoverContent {
  buttons: PopoverButton[];
  /** Runs whenever the dialog has closed, with or without a button. */
  onPop?: () => void;
}

/** A dialog of the screen that calls this; its buttons act here, as they are when the answer comes. */
export function usePopoverScreen({ buttons, onPop, ...content }: PopoverDialog) {
  const dialogKey = useId();

  const answer = useEffectEvent((buttonIndex?: number) => {
    onPop?.();
    if (buttonIndex !== undefined) buttons[buttonIndex]?.onPress?.();
  });
  useEffect(() => hearDialog(dialogKey, (buttonIndex) => answer(buttonIndex)), [dialogKey]);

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
