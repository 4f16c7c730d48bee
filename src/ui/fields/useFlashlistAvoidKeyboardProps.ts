import { useCallback, useMemo, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

import { useKeyboardHeight } from './useKeyboardHeight';

/**
 * For a list above an input bar that the keyboard lifts together: its far end stays within reach.
 * Spread the properties onto the list and give the input bar `onLayoutInput`.
 */
export function useFlashlistAvoidKeyboardProps({ headerHeight = 0, inverted = false }) {
  const [inputHeight, setInputHeight] = useState(0);
  const onLayoutInput = useCallback(
    (event: LayoutChangeEvent) => setInputHeight(event.nativeEvent.layout.height),
    [],
  );
  const lifted = inputHeight + useKeyboardHeight();
  const avoidKeyboardFlashlistProps = useMemo(
    () => ({
      contentContainerStyle: inverted ? { paddingBottom: lifted } : { paddingTop: headerHeight + lifted },
    }),
    [headerHeight, inverted, lifted],
  );
  return { avoidKeyboardFlashlistProps, onLayoutInput };
}
