/*
 * Opens dialogs, a system alert and toasts from buttons, and shows toast cards and failure notices
 * in place. The popover hooks are set up on each render, but their dialogs wait for `openPopover`.
 * What the user chose comes back through `answer`, which is printed beside the dialog buttons.
 */
import { useState } from 'react';

import { showAlert } from '@/platform/alerts/showAlert';
import { IMG_SYSTEM } from '@/theme/pictures';
import { Gone } from '@/ui/layout/Gone';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { LayoutToast } from '@/ui/notices/LayoutToast';
import { useToasts } from '@/ui/notices/useToasts';
import { usePopoverScreen } from '@/ui/sheets/usePopoverScreen';
import { OKAButton } from '../OKAButton';
import { OKAText } from '../OKAText';
import { type KitSectionProps, LONG_TEXT, Sample } from './Sample';

export function KitNotices({ isDark }: KitSectionProps) {
  const { onShowToast, onShowError, onShowXp } = useToasts();
  // Written by both buttons of the question, by its `onPop` and by the retry of the failed notice
  // further down. Whichever runs last decides the text, so the order of a button's `onPress` and
  // `onPop` matters.
  const [answer, setAnswer] = useState('No answer yet');

  // The body holds `**` marks, so it relies on the popover to render them as bold.
  const question = usePopoverScreen({
    title: { children: 'End this studio?' },
    body: { children: 'Your **12 listeners** will be told. You keep what you have earned.' },
    alignContent: 'center',
    isDark,
    buttons: [
      { text: 'End studio', type: 'error', onPress: () => setAnswer('End studio') },
      { text: 'Keep playing', onPress: () => setAnswer('Keep playing') },
    ],
    // Gives closing its own answer, apart from the two that the buttons set.
    onPop: () => setAnswer('Closed'),
  });
  // The counterpart to the question: long texts, a picture, left alignment and swiping disabled.
  // Its only button has no `onPress`, so nothing is written to `answer`.
  const notice = usePopoverScreen({
    title: { children: LONG_TEXT, fontType: 'H4' },
    body: { children: LONG_TEXT },
    assetUrl: IMG_SYSTEM.Redacted,
    alignContent: 'left',
    isDark,
    isDisableSwipe: true,
    buttons: [{ text: 'Got it' }],
  });

  // Common props of the buttons that open something; each adds its own `onPress`.
  const open = { isDark, isSmall: true };
  // Toasts take `isDark` as an argument of the call, because they are shown from a handler and not
  // rendered here with props. The cards below them are rendered directly, so they can be compared
  // without waiting for a toast.
  return (
    <>
      <Sample name="Dialogs" row>
        <OKAButton.Tertiary {...open} onPress={question.openPopover}>
          Question
        </OKAButton.Tertiary>
        <OKAButton.Tertiary {...open} onPress={notice.openPopover}>
          Notice
        </OKAButton.Tertiary>
        <OKAButton.Tertiary {...open} onPress={() => showAlert('New updates!', LONG_TEXT)}>
          System alert
        </OKAButton.Tertiary>
        <OKAText.Body2 white={isDark}>{answer}</OKAText.Body2>
      </Sample>
      <Sample name="Toasts" row>
        <OKAButton.Tertiary {...open} onPress={() => onShowToast(undefined, isDark)}>
          Done
        </OKAButton.Tertiary>
        <OKAButton.Tertiary {...open} onPress={() => onShowError(LONG_TEXT, isDark)}>
          Failed
        </OKAButton.Tertiary>
        <OKAButton.Tertiary {...open} onPress={() => onShowXp('+ 20 XP', isDark)}>
          XP
        </OKAButton.Tertiary>
      </Sample>
      <Sample name="Their cards">
        <LayoutToast isDark={isDark} body="Success!" />
        <LayoutToast isDark={isDark} isError body={LONG_TEXT} />
        <LayoutToast isDark={isDark} isXp body="+ 20 XP" />
      </Sample>
      <Sample name="Gone">
        <Gone isDark={isDark} what="group" />
        <Gone isDark={isDark} what="group" title="Oops!" body={LONG_TEXT} />
      </Sample>
      <Sample name="Failed">
        <ReadFailed isDark={isDark} onRetry={() => setAnswer('Retried')} />
      </Sample>
    </>
  );
}
