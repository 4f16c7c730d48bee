import { useEffect, useEffectEvent, useId } from 'react';
import { watchDialog } from '@/base/navigation/dialogs';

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
