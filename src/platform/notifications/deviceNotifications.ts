import {
  AndroidImportance,
  addNotificationResponseReceivedListener,
  cancelAllScheduledNotificationsAsync,
  cancelScheduledNotificationAsync,
  clearLastNotificationResponseAsync,
  dismissAllNotificationsAsync,
  dismissNotificationAsync,
  getDevicePushTokenAsync,
  getExpoPushTokenAsync,
  getLastNotificationResponseAsync,
  getPermissionsAsync,
  type NotificationResponse as KitResponse,
  requestPermissionsAsync,
  SchedulableTriggerInputTypes,
  scheduleNotificationAsync,
  setBadgeCountAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';
import type { NotificationResponse, Notifications } from './Notifications';

/** Id of the notification that shows during a recording, and of its channel. */
const RECORDING = 'recording';
/** The channel of pushes and of all other notifications. */
const DEFAULT = 'default';

const responseOf = ({ notification }: KitResponse): NotificationResponse => ({
  id: notification.request.identifier,
  data: notification.request.content.data ?? {},
});

export const deviceNotifications: Notifications = {
  getPermission: async () => (await getPermissionsAsync()).status,
  requestPermission: async () => (await requestPermissionsAsync()).status,
  getDeviceToken: async () => String((await getDevicePushTokenAsync()).data),
  getPushToken: async () => (await getExpoPushTokenAsync()).data,
  async setUp() {
    setNotificationHandler({
      handleNotification: async ({ request }) => ({
        // Otherwise the sound would be heard at the start of the clip.
        shouldPlaySound: request.identifier !== RECORDING,
        shouldSetBadge: false,
        shouldShowBanner: true,
        shouldShowList: true,
      }),
    });
    await setNotificationChannelAsync(DEFAULT, {
      name: 'Default',
      importance: AndroidImportance.DEFAULT,
      sound: 'default',
    });
    await setNotificationChannelAsync(RECORDING, {
      name: 'Recording',
      importance: AndroidImportance.HIGH,
      sound: 'default',
      vibrationPattern: [0],
      lightColor: '#FF231F7C',
    });
  },
  async schedule({ id, title, body, data, at, isSticky, channel: channelId = DEFAULT }) {
    await scheduleNotificationAsync({
      identifier: id,
      content: { title, body, data, sticky: isSticky },
      trigger: at ? { type: SchedulableTriggerInputTypes.DATE, date: at, channelId } : { channelId },
    });
  },
  async dismiss(id) {
    await cancelScheduledNotificationAsync(id);
    await dismissNotificationAsync(id);
  },
  dismissAll: dismissAllNotificationsAsync,
  cancelAllScheduled: cancelAllScheduledNotificationsAsync,
  setBadgeCount: async (count) => void (await setBadgeCountAsync(count)),
  async getLastResponse() {
    const response = await getLastNotificationResponseAsync();
    return response && responseOf(response);
  },
  clearLastResponse: clearLastNotificationResponseAsync,
  watchResponses(onResponse) {
    const subscription = addNotificationResponseReceivedListener((response) =>
      onResponse(responseOf(response)),
    );
    return () => subscription.remove();
  },
};
