import { randomUuid } from '../device/randomUuid';
import type { Notifications } from '../notifications/Notifications';
import type { LocalConnection } from './LocalConnection';
import type { LocalPush } from './protocol';

/** The device's own notifications, and those that the local services push while the app runs. */
export const localNotifications = (connection: LocalConnection, device: Notifications): Notifications => ({
  ...device,
  // Pushes find the device by its session; this token is only a placeholder in the user's record.
  getPushToken: async () => `local-${randomUuid()}`,
  watchResponses(onResponse) {
    const stopDevice = device.watchResponses(onResponse);
    const pushes = connection.openStream('push', {
      params: () => ({}),
      onData(pushed) {
        const { id, title, body, deepLink, isTapped } = pushed as LocalPush;
        const data: Record<string, string> = deepLink ? { deepLink } : {};
        if (isTapped) onResponse({ id, data });
        else void device.schedule({ id, title, body, data }).catch(() => undefined);
      },
    });
    return () => {
      stopDevice();
      pushes.close();
    };
  },
});
