import type { Analytics } from '../analytics/Analytics';
import { lazyKit } from '../lazyKit';

export function amplitudeAnalytics(
  apiKey: string,
  loadKit = () => import('@amplitude/analytics-react-native'),
): Analytics {
  const amplitude = lazyKit('Amplitude', async () => {
    const kit = await loadKit();
    // Only a plugin gets the device's id at once: the promise of `init` waits for the network.
    const deviceId = new Promise<string>((resolve) =>
      kit.add({ name: 'device', setup: async (config) => resolve(config.deviceId ?? '') }),
    );
    kit.init(apiKey);
    return { ...kit, deviceId };
  });
  return {
    setUserId: (uid) => amplitude.tell((kit) => kit.setUserId(uid ?? undefined)),
    getDeviceId: () => amplitude.ask((kit) => kit.deviceId),
    track: (event, properties) => amplitude.tell((kit) => kit.track(event, properties).promise),
  };
}
