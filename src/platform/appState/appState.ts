import { AppState } from 'react-native';

export const isAppActive = () => AppState.currentState === 'active';

/** Reports each change between foreground (true) and background; a hidden browser tab is in the background. */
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
