import { amplitudeAnalytics } from '@/platform/amplitude/amplitudeAnalytics';

type Plugin = { setup(config: { deviceId: string }): Promise<void> };

test('whoever asks for the device’s id at the start gets it once the service’s kit knows it', async () => {
  const plugins: Plugin[] = [];
  const kit = {
    add: (plugin: Plugin) => plugins.push(plugin),
    init: () => setTimeout(() => plugins.forEach((plugin) => void plugin.setup({ deviceId: 'phone-1' })), 5),
    getDeviceId: () => undefined,
  };
  const analytics = amplitudeAnalytics('key', async () => kit as never);
  expect(await analytics.getDeviceId()).toBe('phone-1');
});
