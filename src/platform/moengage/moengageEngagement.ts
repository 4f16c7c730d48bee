import type { Engagement } from '../engagement/Engagement';
import { lazyKit } from '../lazyKit';

export function moengageEngagement(appId: string): Engagement | undefined {
  const moengage = lazyKit('MoEngage', async () => {
    const { default: kit } = await import('react-native-moengage');
    kit.initialize(appId);
    return kit;
  });
  moengage.tell(() => undefined);
  return {
    setUserId: (uid) => moengage.tell((kit) => kit.identifyUser(uid)),
    setPushToken: (token) => moengage.tell((kit) => kit.passFcmPushToken(token)),
    logout: () => moengage.tell((kit) => kit.logout()),
  };
}
