export interface LocalNotification {
  /** A second one with the same id replaces the first. */
  id: string;
  title: string;
  body: string;
  data?: Record<string, string>;
  /** Shown at once when absent. */
  at?: Date;
  /** Stays until it is dismissed by the app. */
  isSticky?: boolean;
  /** What the person can switch off by itself. */
  channel?: 'recording';
}

type PushPermission = 'granted' | 'denied' | 'undetermined';

/** A notification that the person has tapped. */
export interface NotificationResponse {
  id: string;
  data: Record<string, unknown>;
}

/** Push registration, the badge and notifications made by the app itself. */
export interface Notifications {
  getPermission(): Promise<PushPermission>;
  requestPermission(): Promise<PushPermission>;
  /** Names this device at the platform's own push service; null where there is none. */
  getDeviceToken(): Promise<string | null>;
  /** Names this installation at the relay through which the backend sends; null where there is none. */
  getPushToken(): Promise<string | null>;
  /** Makes the channel and shows pushes that arrive while the app is open. */
  setUp(): Promise<void>;
  schedule(notification: LocalNotification): Promise<void>;
  dismiss(id: string): Promise<void>;
  /** Takes away every notification of the app that is shown now. */
  dismissAll(): Promise<void>;
  cancelAllScheduled(): Promise<void>;
  setBadgeCount(count: number): Promise<void>;
  getLastResponse(): Promise<NotificationResponse | null>;
  clearLastResponse(): Promise<void>;
  watchResponses(onResponse: (response: NotificationResponse) => void): () => void;
}
