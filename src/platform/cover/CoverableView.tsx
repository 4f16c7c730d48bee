import { useEffect, useRef } from 'react';
import { View, type ViewProps } from 'react-native';
import { HiddenContext, useIsHidden } from './HiddenContext';
import { findLastPressed } from './lastPressed';
import { takeFocus } from './takeFocus';

export interface CoverableViewProps extends ViewProps {
  isCovered: boolean;
  /** Nothing shows beside or through the cover, so animations can rest, and a browser can stop rendering the view. */
  isCoverOpaque?: boolean;
}

/**
 * While something covers the view, screen readers and the keyboard can't reach it. Afterwards the screen reader is back
 * at the control that had opened the cover.
 */
export function CoverableView({ isCovered, isCoverOpaque = false, ...props }: CoverableViewProps) {
  const view = useRef<View>(null);
  const isHidden = useIsHidden() || (isCovered && isCoverOpaque);
  useEffect(() => (isCovered ? undefined : takeFocus(findLastPressed(view.current))), [isCovered]);
  return (
    <HiddenContext value={isHidden}>
      <View
        {...props}
        ref={view}
        // Otherwise, each cover would add or remove a native view here, and detach and attach everything within it.
        collapsable={false}
        importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
      />
    </HiddenContext>
  );
}
