import type { KeyboardEvent } from 'react';

/** For a field of several lines: Enter sends, and with Shift it begins a new one. */
export const sendOnEnter = (send: () => void) => ({
  onKeyPress(event: KeyboardEvent) {
    const { key, shiftKey, isComposing } = event.nativeEvent;
    if (key !== 'Enter' || shiftKey || isComposing) return;
    event.preventDefault();
    send();
  },
});
