import { useAuthStore } from '@/data/users/useAuthStore';
import { deviceStorage } from '@/platform/storage/deviceStorage';

const { initOnboard } = useAuthStore.getState();

const onboardLocal = {
  /** Remembers on this device that a hint has been seen. */
  async onSetOnboardState(key: string, onDone?: () => void): Promise<void> {
    try {
      await deviceStorage.setItem(key, 'true');
    } catch {
      return; // the hint will show once more
    }
    initOnboard(true, key);
    onDone?.();
  },
  /** Restores which hints were seen in earlier runs. */
  async onFetchOnboardStates(): Promise<void> {
    const seen = await deviceStorage.getItem('highlights').catch(() => null);
    if (seen !== null) initOnboard(true, 'highlights');
  },
};

/** Hints that show only once per device. */
export const useOnboardLocal = () => onboardLocal;
