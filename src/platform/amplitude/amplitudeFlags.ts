/*
 * Fetches the flag variants of a user through the evaluation client, which is imported and created
 * inside `lazyKit`. The client's requests go out through `fetchText`.
 */
import { fetchText } from '../fetchText';
import type { FlagService, FlagVariant } from '../flags/FlagService';
import { lazyKit } from '../lazyKit';

const ADDRESS = 'https://api.lab.amplitude.com';

export function amplitudeFlags(deploymentKey: string): FlagService {
  const experiments = lazyKit('Amplitude Experiment', async () => {
    const { SdkEvaluationApi } = await import('@amplitude/experiment-core');
    return new SdkEvaluationApi(deploymentKey, ADDRESS, {
      // Takes the address and the time limit out of the request, because `fetchText` expects them
      // as separate arguments.
      request: ({ requestUrl, timeoutMillis, ...request }) => fetchText(requestUrl, request, timeoutMillis),
    });
  });
  return {
    fetchVariants: (uid, timeoutMillis) =>
      experiments.ask(async (api) => {
        const variants = await api.getVariants({ user_id: uid ?? undefined }, { timeoutMillis });
        return variants as Record<string, FlagVariant>;
      }),
  };
}
