import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import type { CoverableViewProps } from './CoverableView';

const isTextField = (element: Element) => element.matches('input, textarea');

/** The browser keeps presses, focus and screen readers out of an inert element; the focus comes back afterwards. */
export function CoverableView({ isCovered, ...props }: CoverableViewProps) {
  const view = useRef<View>(null);

  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement;
    if (!isCovered) return;
    const focused = element.contains(document.activeElement) ? document.activeElement : null;
    element.inert = true;
    return () => {
      element.inert = false;
      if (focused instanceof HTMLElement && !isTextField(focused)) focused.focus({ preventScroll: true });
    };
  }, [isCovered]);

  return <View {...props} ref={view} />;
}
