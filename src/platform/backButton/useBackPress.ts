import { useEffect, useEffectEvent } from 'react';

import { onBackPress } from './onBackPress';

/** While active, `onPress` handles the back button, and returns true to take the press. The latest goes first. */
export function useBackPress(isActive: boolean, onPress: () => boolean): void {
  const press = useEffectEvent(onPress);
  useEffect(() => (isActive ? onBackPress(() => press()) : undefined), [isActive]);
}
