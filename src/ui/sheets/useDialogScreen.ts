import { closeDialog } from '@/base/navigation/dialogs';
import { useSheetRoute } from './useSheetRoute';

/** For the screen of a dialog's route. It answers once, after the closing animation; further presses are ignored. */
export function useDialogScreen(dialogKey: string) {
  const { isOpen, isInFront, close } = useSheetRoute();
  return {
    isVisible: isInFront && isOpen,
    close: (buttonIndex?: number) => close(() => closeDialog(dialogKey, buttonIndex)),
  };
}
