import type { Analytics } from '../analytics/Analytics';
import { lazyKit } from '../lazyKit';

/** The SDK is loaded at once, because it counts installs only from its start on. */
export function appsFlyerAttribution(devKey: string): Pick<Analytics, 'track'> | undefined {
  const appsFlyer = lazyKit('AppsFlyer', async () => {
    const { default: kit } = await import('react-native-appsflyer');
    await kit.initSdk({
      devKey,
      isDebug: false,
      onInstallConversionDataListener: true,
      onDeepLinkListener: true,
    });
    return kit;
  });
  appsFlyer.tell(() => undefined);
  return {
    track: (event, properties = {}) => appsFlyer.tell((kit) => kit.logEvent(event, properties)),
  };
}
