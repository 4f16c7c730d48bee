import { useEffect, useEffectEvent } from 'react';

import { onBackPress } from './onBackPress';

/**
 * Handles the back button while active; `onPress` returns true to take the press. The latest active hook runs
 * first.
 */
export function useBackPress(isActive: boolean, onPress: () => boolean): void {
  const press = useEffectEvent(onPress);
  useEffect(() => (isActive ? onBackPress(() => press()) : undefined), [isActive]);
}
