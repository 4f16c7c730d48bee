import type { KeyboardEvent } from 'react';

/** In a multi-line field, Enter sends and Shift+Enter starts a new line. */
export const sendOnEnter = (send: () => void) => ({
  onKeyPress(event: KeyboardEvent) {
    const { key, shiftKey, isComposing } = event.nativeEvent;
    if (key !== 'Enter' || shiftKey || isComposing) return;
    event.preventDefault();
    send();
  },
});
