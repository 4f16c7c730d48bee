import { useEffect, useState } from 'react';

import { closeDialog } from '@/base/navigation/dialogs';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';

import { ANIMATION_DURATION_MS } from './BaseSheet';

/** For the screen of a dialog's route. It answers once, after the closing animation; further presses are ignored. */
export function useDialogScreen(dialogKey: string) {
  const isInFront = useScreenFocus();
  const [answer, setAnswer] = useState<{ buttonIndex?: number }>();
  useEffect(() => {
    if (!answer) return;
    const timer = setTimeout(() => closeDialog(dialogKey, answer.buttonIndex), ANIMATION_DURATION_MS);
    return () => clearTimeout(timer);
  }, [answer, dialogKey]);
  return {
    isVisible: isInFront && !answer,
    close: (buttonIndex?: number) => setAnswer((first) => first ?? { buttonIndex }),
  };
}
