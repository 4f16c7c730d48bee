import type { KeyboardEvent } from 'react';
import { isComposing } from './isComposing';

/** In a multi-line field, Enter sends and Shift+Enter starts a new line. */
export const sendOnEnter = (send: () => void) => ({
  onKeyPress(event: KeyboardEvent) {
    const { key, shiftKey } = event.nativeEvent;
    if (key !== 'Enter' || shiftKey || isComposing(event.nativeEvent)) return;
    event.preventDefault();
    send();
  },
});
