import { AccessibilityInfo, type View } from 'react-native';

/** Screen readers refuse to go to what is still sliding in. */
const SLIDE_MS = 500;

/**
 * Lets a page, dialog or control that has just appeared be the next thing that a screen reader reads. Pages and dialogs
 * without a name of their own are no stop for it, but their title is. A plain view with a name needs
 * `collapsable={false}` to exist for it. The result takes this back.
 */
export function takeFocus(view: View | null, titleId?: string): (() => void) | undefined {
  if (!view) return undefined;
  const timer = setTimeout(() => {
    const title = titleId ? view.ownerDocument?.getElementById(titleId) : null;
    AccessibilityInfo.sendAccessibilityEvent((title as View | null) ?? view, 'focus');
  }, SLIDE_MS);
  return () => clearTimeout(timer);
}
