import { AppState } from 'react-native';

export const isAppActive = () => AppState.currentState === 'active';

/** Reports each change between foreground (true) and background. A hidden browser tab counts as background. */
export function watchAppState(onChange: (isActive: boolean) => void): () => void {
  let wasActive = isAppActive();
  const subscription = AppState.addEventListener('change', (state) => {
    const isActive = state === 'active';
    if (isActive === wasActive) return;
    wasActive = isActive;
    onChange(isActive);
  });
  return () => subscription.remove();
}
