import type { KeyboardEvent } from 'react';
import { isComposing } from './isComposing';
import { getKeyboardHeight } from './watchKeyboard.web';

/**
 * In a multi-line field, Enter sends and Shift+Enter starts a new line. On-screen keyboards have no Shift+Enter, so
 * there Enter starts the new line, as in the phone app.
 */
export const sendOnEnter = (send: () => void, { isAlsoOnScreen = false } = {}) => ({
  onKeyPress(event: KeyboardEvent) {
    const { key, shiftKey } = event.nativeEvent;
    if (key !== 'Enter' || shiftKey || isComposing(event.nativeEvent)) return;
    if (!isAlsoOnScreen && getKeyboardHeight() > 0) return;
    event.preventDefault();
    send();
  },
});
