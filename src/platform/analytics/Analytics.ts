export type EventProperties = Record<string, string | number | boolean | null | undefined>;

export interface Analytics {
  setUserId(uid: string | null): void;
  /** The id that the service has given this device. */
  getDeviceId(): Promise<string>;
  track(event: string, properties?: EventProperties): void;
}
