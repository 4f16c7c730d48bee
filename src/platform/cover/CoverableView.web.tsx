import { useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import type { CoverableViewProps } from './CoverableView';
import { HiddenContext, useIsHidden } from './HiddenContext';
import { giveFocusBack } from './takeFocus.web';

/** An inert element takes no presses or focus, and screen readers skip it. The focus is restored afterwards. */
export function CoverableView({ isCovered, isCoverOpaque = false, style, ...props }: CoverableViewProps) {
  const view = useRef<View>(null);
  const isHidden = useIsHidden() || (isCovered && isCoverOpaque);

  useLayoutEffect(() => {
    (view.current as unknown as HTMLElement).inert = isCovered;
  }, [isCovered]);

  // A cleanup runs once all covers are up to date, and before anything new takes the focus.
  useEffect(() => (isCovered ? () => giveFocusBack(view.current) : undefined), [isCovered]);

  return (
    <HiddenContext value={isHidden}>
      <View
        {...props}
        ref={view}
        aria-hidden={isCovered}
        style={[style, isCovered && isCoverOpaque && styles.hidden]}
      />
    </HiddenContext>
  );
}

const styles = StyleSheet.create({
  // Hidden only after the cover has slid over it.
  hidden: { contentVisibility: 'hidden', transition: 'content-visibility 500ms allow-discrete' } as ViewStyle,
});
