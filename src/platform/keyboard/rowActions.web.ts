import type { KeyboardEvent } from 'react';
import type { AccessibilityProps, GestureResponderEvent } from 'react-native';
import type { RowActions } from './rowActions';

/** A message does nothing on a single press, so Enter opens its options too. */
const opensOptions = ({ key, shiftKey, currentTarget }: KeyboardEvent) =>
  key === 'ContextMenu' ||
  (key === 'F10' && shiftKey) ||
  (key === 'Enter' && currentTarget.getAttribute('role') === 'group');

/** Offers a control's gestures to people who use the keyboard. */
export function rowActions({ openOptions, remove }: RowActions): AccessibilityProps | undefined {
  if (!openOptions && !remove) return undefined;
  const keys = {
    'aria-keyshortcuts': [openOptions && 'Shift+F10', remove && 'Delete'].filter(Boolean).join(' '),
    onKeyDown(event: KeyboardEvent) {
      if (event.target !== event.currentTarget) return;
      if (remove && event.key === 'Delete') remove();
      else if (openOptions && opensOptions(event)) {
        event.preventDefault();
        openOptions(event as unknown as GestureResponderEvent);
      }
    },
  };
  return keys as AccessibilityProps;
}
