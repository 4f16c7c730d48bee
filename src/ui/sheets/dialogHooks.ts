import { useEffect, useEffectEvent, useId } from 'react';
import { closeDialog, watchDialog } from '@/base/navigation/dialogs';
import { useSheetRoute } from './useSheetRoute';

interface AskingDialog {
  buttons: readonly { onPress?: () => void }[];
  /** Runs after the dialog has closed, with or without a button. */
  onPop?: () => void;
}

/**
 * Route params can't hold functions, so a dialog only returns which button was pressed. The handlers run here, in the
 * screen that opened it, with its current state.
 */
export function useDialogAnswer({ buttons, onPop }: AskingDialog): string {
  const dialogKey = useId();
  const answer = useEffectEvent((buttonIndex?: number) => {
    onPop?.();
    if (buttonIndex !== undefined) buttons[buttonIndex]?.onPress?.();
  });
  useEffect(() => watchDialog(dialogKey, (buttonIndex) => answer(buttonIndex)), [dialogKey]);
  return dialogKey;
}

/** For the screen of a dialog's route. It answers once, after the closing animation; further presses are ignored. */
export function useDialogScreen(dialogKey: string) {
  const { isOpen, isInFront, close } = useSheetRoute();
  return {
    isVisible: isInFront && isOpen,
    close: (buttonIndex?: number) => close(() => closeDialog(dialogKey, buttonIndex)),
  };
}
