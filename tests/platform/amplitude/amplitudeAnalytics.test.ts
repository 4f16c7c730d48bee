import { amplitudeAnalytics } from '@/platform/amplitude/amplitudeAnalytics';

type Plugin = { setup(config: { deviceId: string }): Promise<void> };

test('a request for the device id at the start is answered once the kit knows it', async () => {
  const plugins: Plugin[] = [];
  const kit = {
    add: (plugin: Plugin) => plugins.push(plugin),
    init: () => setTimeout(() => plugins.forEach((plugin) => void plugin.setup({ deviceId: 'phone-1' })), 5),
    getDeviceId: () => undefined,
  };
  const analytics = amplitudeAnalytics('key', async () => kit as never);
  expect(await analytics.getDeviceId()).toBe('phone-1');
});
