import { useEffect, useEffectEvent, useId } from 'react';
import { watchDialog } from '@/base/navigation/dialogs';

interface AskingDialog {
  buttons: readonly { onPress?: () => void }[];
  /** Runs whenever the dialog has closed, with or without a button. */
  onPop?: () => void;
}

/** Lets the buttons of a dialog act in the screen that opened it, as they are when the answer comes. */
export function useDialogAnswer({ buttons, onPop }: AskingDialog): string {
  const dialogKey = useId();
  const answer = useEffectEvent((buttonIndex?: number) => {
    onPop?.();
    if (buttonIndex !== undefined) buttons[buttonIndex]?.onPress?.();
  });
  useEffect(() => watchDialog(dialogKey, (buttonIndex) => answer(buttonIndex)), [dialogKey]);
  return dialogKey;
}
