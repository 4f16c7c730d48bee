import { focusManager, onlineManager, QueryClient } from '@tanstack/react-query';
import { watchAppState } from '@/platform/appState/appState';
import { watchNetwork } from '@/platform/network/network';
import { shouldRetry } from './queryRetry';

const JUST_FAILED_MS = 1000;

export function initQueryClient(): QueryClient {
  onlineManager.setEventListener((setOnline) => watchNetwork(setOnline));
  focusManager.setEventListener((setFocused) => {
    const stop = watchAppState(setFocused);
    return () => {
      stop();
      // The app may come to the front between two subscriptions, so the last value must not stay.
      focusManager.setFocused(undefined);
    };
  });
  return new QueryClient({
    defaultOptions: {
      queries: {
        retry: shouldRetry,
        // What a failure brings on screen must not read again at once: the loading state would remove it, and so on.
        retryOnMount: ({ state }) => Date.now() - state.errorUpdatedAt > JUST_FAILED_MS,
      },
      // Mutations are sent only once, because a purchase that timed out may have been booked.
      mutations: { retry: false },
    },
  });
}

/** The app's only query client, which is also used outside the provider tree. */
export const queryClient = initQueryClient();
