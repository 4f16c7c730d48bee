import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import type { CoverableViewProps } from './CoverableView';
import { focusFront } from './takeFocus.web';

/** Focusing a text field would open the keyboard. */
const isTextField = (element: Element) => element.matches('input, textarea');

/** An inert element takes no presses or focus, and screen readers skip it. The focus is restored afterwards. */
export function CoverableView({ isCovered, isCoverOpaque, style, ...props }: CoverableViewProps) {
  const view = useRef<View>(null);
  const lastFocused = useRef<Element>(null);

  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement;
    if (isCovered && element.contains(document.activeElement)) lastFocused.current = document.activeElement;
    element.inert = isCovered;
    if (isCovered) return;
    const focused = lastFocused.current;
    lastFocused.current = null;
    if (!focused) return;
    if (focused instanceof HTMLElement && !isTextField(focused)) focused.focus({ preventScroll: true });
    if (document.activeElement !== focused) focusFront();
  }, [isCovered]);

  return (
    <View
      {...props}
      ref={view}
      aria-hidden={isCovered}
      style={[style, isCovered && isCoverOpaque && styles.hidden]}
    />
  );
}

const styles = StyleSheet.create({
  // Hidden only after the cover has slid over it.
  hidden: { contentVisibility: 'hidden', transition: 'content-visibility 500ms allow-discrete' } as ViewStyle,
});
