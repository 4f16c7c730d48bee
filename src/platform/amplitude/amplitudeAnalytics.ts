import type { Analytics } from '../analytics/Analytics';
import { lazyKit } from '../lazyKit';

/** The hosted product analytics. */
export function amplitudeAnalytics(apiKey: string): Analytics {
  const amplitude = lazyKit('Amplitude', async () => {
    const kit = await import('@amplitude/analytics-react-native');
    // its promise waits for the network; events are kept until then
    kit.init(apiKey);
    return kit;
  });
  return {
    setUserId: (uid) => amplitude.tell((kit) => kit.setUserId(uid ?? undefined)),
    getDeviceId: () => amplitude.ask((kit) => kit.getDeviceId() ?? ''),
    track: (event, properties) => amplitude.tell((kit) => kit.track(event, properties).promise),
  };
}
