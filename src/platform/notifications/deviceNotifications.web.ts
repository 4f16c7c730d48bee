import type { LocalNotification, Notifications } from './Notifications';

const shown = new Map<string, Notification>();
const waiting = new Map<string, ReturnType<typeof setTimeout>>();
/** A browser's timer fires at once if it is set further ahead. */
const LONGEST_TIMER_MS = 2 ** 31 - 1;

const isSupported = () => 'Notification' in globalThis;
const permission = () =>
  !isSupported()
    ? 'denied'
    : Notification.permission === 'default'
      ? 'undetermined'
      : Notification.permission;

const show = ({ id, title, body }: LocalNotification) => {
  waiting.delete(id);
  if (permission() === 'granted') shown.set(id, new Notification(title, { body, tag: id }));
};

const cancel = (id: string) => {
  clearTimeout(waiting.get(id));
  waiting.delete(id);
};

/** A page can only show notifications while it is open, and it receives no pushes. */
export const deviceNotifications: Notifications = {
  getPermission: async () => permission(),
  async requestPermission() {
    if (isSupported()) await Notification.requestPermission();
    return permission();
  },
  getDeviceToken: async () => null,
  getPushToken: async () => null,
  setUp: async () => undefined,
  async schedule(notification) {
    cancel(notification.id);
    const wait = (notification.at?.getTime() ?? 0) - Date.now();
    if (wait <= 0) show(notification);
    else if (wait < LONGEST_TIMER_MS) {
      waiting.set(
        notification.id,
        setTimeout(() => show(notification), wait),
      );
    }
  },
  async dismiss(id) {
    cancel(id);
    shown.get(id)?.close();
    shown.delete(id);
  },
  async dismissAll() {
    for (const notification of shown.values()) notification.close();
    shown.clear();
  },
  async cancelAllScheduled() {
    for (const id of [...waiting.keys()]) cancel(id);
  },
  setBadgeCount: async () => undefined,
  getLastResponse: async () => null,
  clearLastResponse: async () => undefined,
  watchResponses: () => () => undefined,
};
