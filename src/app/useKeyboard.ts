import { useEffect } from 'react';
import { useAuthStore } from '@/data/users/useAuthStore';
import { watchKeyboard } from '@/platform/keyboard/watchKeyboard';

export function useKeyboard(): void {
  useEffect(
    () =>
      watchKeyboard((height) => {
        if (height > 0) useAuthStore.getState().initKeyboardHeight(height);
      }),
    [],
  );
}
