export interface LocalNotification {
  /** A second notification with the same id replaces the first. */
  id: string;
  title: string;
  body: string;
  data?: Record<string, string>;
  /** Shown at once if absent. */
  at?: Date;
  /** Stays until the app dismisses it. */
  isSticky?: boolean;
  /** Users can switch off each channel separately. */
  channel?: 'recording';
}

type PushPermission = 'granted' | 'denied' | 'undetermined';

/** A notification that the user has tapped. */
export interface NotificationResponse {
  id: string;
  data: Record<string, unknown>;
}

export interface Notifications {
  getPermission(): Promise<PushPermission>;
  requestPermission(): Promise<PushPermission>;
  /** This device's token at the platform's own push service; null if there is none. */
  getDeviceToken(): Promise<string | null>;
  /** This installation's token at the relay through which the backend sends pushes; null if there is none. */
  getPushToken(): Promise<string | null>;
  /** Creates the notification channels, and lets pushes show while the app is open. */
  setUp(): Promise<void>;
  schedule(notification: LocalNotification): Promise<void>;
  dismiss(id: string): Promise<void>;
  /** Removes the notifications that are showing. */
  dismissAll(): Promise<void>;
  cancelAllScheduled(): Promise<void>;
  setBadgeCount(count: number): Promise<void>;
  getLastResponse(): Promise<NotificationResponse | null>;
  clearLastResponse(): Promise<void>;
  watchResponses(onResponse: (response: NotificationResponse) => void): () => void;
}
