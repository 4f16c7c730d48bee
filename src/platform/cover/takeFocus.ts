import { AccessibilityInfo, type View } from 'react-native';

/** Lets a page, dialog or control that has just appeared be the next thing that a screen reader reads. */
export function takeFocus(view: View | null): void {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
}
