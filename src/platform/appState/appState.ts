import { AppState } from 'react-native';

export const isAppActive = () => AppState.currentState === 'active';

/** Reports each change between foreground (true) and background. */
export function watchAppState(onChange: (isActive: boolean) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => {
    // "inactive" is a passing state (a system dialog, the app switcher)
    if (state !== 'inactive') onChange(state === 'active');
  });
  return () => subscription.remove();
}
