import { focusManager, onlineManager, QueryClient } from '@tanstack/react-query';
import { watchAppState } from '@/platform/appState/appState';
import { watchNetwork } from '@/platform/network/network';
import { shouldRetry } from './queryRetry';

export function initQueryClient(): QueryClient {
  onlineManager.setEventListener((setOnline) => watchNetwork(setOnline));
  focusManager.setEventListener((setFocused) => {
    const stop = watchAppState(setFocused);
    return () => {
      stop();
      // A page that the phone closed in the background may be in front by the time its successor subscribes.
      focusManager.setFocused(undefined);
    };
  });
  return new QueryClient({
    defaultOptions: {
      queries: { retry: shouldRetry },
      // A purchase that timed out may have been booked: whatever changes something is sent once.
      mutations: { retry: false },
    },
  });
}

/** The app's one query client, also for code outside the provider tree. */
export const queryClient = initQueryClient();
