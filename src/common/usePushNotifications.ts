import { services } from '@/base/services';
import { deviceStorage } from '@/platform/storage/deviceStorage';

const KEY = 'pushToken';

async function requestPushPermissions() {
  const { notifications } = services();
  if ((await notifications.getPermission()) !== 'granted') await notifications.requestPermission();
}

/** Continues whatever the user answers, because the permission may be given later in the phone's settings. */
async function fetchPushToken(): Promise<string | null> {
  const { engagement, notifications } = services();
  await requestPushPermissions();
  const deviceToken = await notifications.getDeviceToken();
  if (deviceToken) engagement.setPushToken(deviceToken);
  const stored = await deviceStorage.getItem(KEY);
  if (stored) return stored;
  const token = await notifications.getPushToken();
  if (token) await deviceStorage.setItem(KEY, token);
  return token;
}

const pushNotifications = {
  /** Registers this device for pushes. `onToken` isn't called on a phone without a push service. */
  async onUpdatePushToken(onToken?: (token: string) => void): Promise<void> {
    const token = await fetchPushToken().catch(() => null);
    if (token) onToken?.(token);
  },
  async onRequestPushPermissions(onAnswered?: () => void): Promise<void> {
    await requestPushPermissions().catch(() => undefined);
    onAnswered?.();
  },
};

export const usePushNotifications = () => pushNotifications;
