import { useEffect, useEffectEvent } from 'react';

import { onBackPress } from './onBackPress';

/** Handles the back action while active; true takes the press. The one that became active last runs first. */
export function useBackPress(isActive: boolean, onPress: () => boolean): void {
  const press = useEffectEvent(onPress);
  useEffect(() => (isActive ? onBackPress(() => press()) : undefined), [isActive]);
}
