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
        // A component that mounts because of the failure must not refetch at once: the loading state would unmount
        // it, and the next failure mount it again, without end.
        retryOnMount: ({ state }) => Math.abs(Date.now() - state.errorUpdatedAt) > JUST_FAILED_MS,
      },
      // A request without an answer may have arrived, so the code that sends it decides whether to repeat it.
      mutations: { retry: false },
    },
  });
}

/** The app's only query client, which is also used outside the provider tree. */
export const queryClient = initQueryClient();
